/*
 * Feeds presses, moves and releases into the shared InputState and checks which touches it lists
 * frame by frame. Watch, which three of the tests use, steps the world and joins every listed
 * touch into one string. Events queued before a call show up only in the frames it steps, so the
 * order of press, step and check matters.
 */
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

        // Six frames are more than the four phases need, so a surplus touch would show up as well.
        Assert.Equal("0 Began, 0 Ended, 0 Began, 0 Ended", Watch(frames: 6));
    }

    [Theory]
    [InlineData(false, "0 Began, 0 Ended, 0 Began, 0 Ended")]
    [InlineData(true, "10 Began, 10 Ended, 11 Began, 11 Ended")]
    public void OfTheClicksThatPileUpWhileAFrameIsHeldUpOnlyTheLastTwoCount(bool areFingers, string seen)
    {
        // Twelve clicks arrive with no frame between them. With fingers 0 to 11, only 10 and 11
        // are seen, and their moves appear nowhere.
        for (int i = 0; i < 12; i++)
        {
            InputState.Current.Press(areFingers ? i : 0, Vector2.One);
            InputState.Current.Move(areFingers ? i : 0, Vector2.Zero);
            InputState.Current.Release(areFingers ? i : 0, Vector2.Zero);
        }

        Assert.Equal(seen, Watch(frames: 6));
    }

    [Theory]
    [InlineData(0.1, "1 Ended, 2 Began")]
    [InlineData(0.4, "1 Cancelled, 2 Began")]
    public void TheNewestFingerTakesOverAndOnlyAShortTouchBeforeItWasATap(double overlap, string seen)
    {
        InputState input = InputState.Current;
        input.Press(1, Vector2.One);
        Advance(overlap);

        input.Press(2, Vector2.One);
        Assert.Equal(seen, Watch(frames: 2));

        // Finger 1 lost its touch to finger 2, so its late move and release must add nothing.
        input.Move(1, Vector2.Zero);
        input.Release(1, Vector2.Zero);
        input.Release(2, Vector2.One);
        Assert.Equal("2 Ended", Watch(frames: 3));
    }

    [Fact]
    public void TheMovesOfOneFrameAddUpAndARestingFingerStaysListed()
    {
        InputState input = InputState.Current;
        input.Press(0, Vector2.Zero);
        Step();
        // Moves carry positions: (3, 0) and then (2, 2) more make the delta (5, 2).
        input.Move(0, new Vector2(3, 0));
        input.Move(0, new Vector2(5, 2));

        Step();
        Assert.Equal(new Touch(0, new Vector2(5, 2), new Vector2(5, 2), TouchPhase.Moved), input.Touches.Single());
        Step();
        Assert.Equal(new Touch(0, new Vector2(5, 2), Vector2.Zero, TouchPhase.Stationary), input.Touches.Single());
    }

    private string Watch(int frames)
    {
        List<string> seen = [];
        for (int i = 0; i < frames; i++)
        {
            Step();
            seen.AddRange(InputState.Current.Touches.Select(touch => $"{touch.FingerId} {touch.Phase}"));
        }

        return string.Join(", ", seen);
    }
}
