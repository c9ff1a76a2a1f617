namespace Greenstack.Tests;

public class InputStateTests : WorldTest
{
    [Fact]
    public void Two_clicks_inside_one_frame_each_begin_and_end_in_frames_of_their_own()
    {
        InputState input = InputState.Current;
        for (int i = 0; i < 2; i++)
        {
            input.Press(0, Vector2.One);
            input.Release(0, Vector2.One);
        }

        List<TouchPhase> seen = [];
        for (int i = 0; i < 6; i++)
        {
            Step();
            seen.AddRange(input.Touches.Select(touch => touch.Phase));
        }

        Assert.Equal([TouchPhase.Began, TouchPhase.Ended, TouchPhase.Began, TouchPhase.Ended], seen);
    }

    [Fact]
    public void The_moves_of_one_frame_add_up_and_a_resting_finger_stays_listed()
    {
        InputState input = InputState.Current;
        input.Press(0, Vector2.Zero);
        Step();
        input.Move(0, new Vector2(3, 0));
        input.Move(0, new Vector2(5, 2));

        Step();
        Assert.Equal(new Touch(0, new Vector2(5, 2), new Vector2(5, 2), TouchPhase.Moved), input.Touches.Single());
        Step();
        Assert.Equal(new Touch(0, new Vector2(5, 2), Vector2.Zero, TouchPhase.Stationary), input.Touches.Single());
    }
}
