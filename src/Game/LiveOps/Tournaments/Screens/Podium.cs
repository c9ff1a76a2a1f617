namespace Greenstack.Game;

/// <summary>The three steps, with confetti falling over them.</summary>
internal sealed class Podium : Widget
{
    /// <summary>For places 1 to 3: how far each step lies from the middle, and how high it is.</summary>
    public static readonly (float X, float Height)[] Steps = [(0, 112), (-158, 88), (158, 72)];

    /// <param name="occupant">
    /// Creates what stands on the step for a place. Its origin goes to the middle of the step's upper edge.
    /// </param>
    public Podium(Func<int, Widget> occupant)
    {
        this.Holding(new Confetti(520, 220).CenterAt(0, -200), new Image("ui/podium").At(0, 1.5f, Anchor.Bottom));
        foreach ((int i, (float x, float height)) in Steps.Index())
            AddChild(occupant(i + 1).CenterAt(x, -height));
    }
}
