namespace Greenstack.Game;

/// <summary>The red mark on the upper right corner of its parent: a count, or an exclamation mark.</summary>
public sealed class Badge : Image
{
    private const int LargestCount = 99;

    private static readonly TextStyle CountStyle = new() { Size = 13.5f };

    /// <summary>Shown while the count is above 0.</summary>
    public Badge(Func<int> count)
        : base("ui/badge-count")
    {
        // Some count over the whole collection, so the label shows the answer and doesn't ask again.
        int counted = 0;

        // Wider than the other marks, so it grows inwards: on the last tile of a row it would leave the screen.
        this.Pin(Anchor.TopRight, 5, 6, Anchor.Right).ShownWhen(() => (counted = count()) > 0);
        AddChild(new NumberLabel(() => counted, shown => shown > LargestCount ? $"{LargestCount}+" : $"{shown}", CountStyle));
    }

    public Badge(Func<bool> isShown)
        : this("ui/badge-alert", isShown)
    {
    }

    /// <summary>With another picture, such as "ui/badge-check" or "ui/badge-up".</summary>
    public Badge(string sprite, Func<bool> isShown)
        : base(sprite) => this.Pin(Anchor.TopRight, -6, 6, Anchor.Center).ShownWhen(isShown);
}
