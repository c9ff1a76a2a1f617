namespace Greenstack.Tests;

public class InputStateTests : WorldTest
{
    [Fact]
    public void TwoClicksInsideOneFrameEachBeginAndEndInFramesOfTheirOwn()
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
    public void TheMovesOfOneFrameAddUpAndARestingFingerStaysListed()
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
