namespace Greenstack.Game;

/// <summary>The red mark on the upper right corner of its parent: a count, or an exclamation mark.</summary>
public sealed class Badge : Image
{
    private const int LargestCount = 99;
    private const float PaleAlpha = 0.55f;

    private static readonly TextStyle CountStyle = new() { Size = 13.5f };

    /// <summary>Shown while the count is above 0.</summary>
    /// <param name="isDue">
    /// While this is false the mark is pale, because the player can't do anything about the count yet.
    /// </param>
    public Badge(Func<int> count, Func<bool>? isDue = null)
        : base("ui/badge-count")
    {
        // Some counts go through the whole collection, so the label reuses the answer instead of asking again.
        int counted = 0;

        if (isDue is not null)
            OnRefresh = () => Alpha = isDue() ? 1 : PaleAlpha;

        // It is wider than the other marks, so it grows inwards, or on the last tile of a row it would leave the screen.
        this.Pin(Anchor.TopRight, 5, 6, Anchor.Right).ShownWhen(() => (counted = count()) > 0);
        AddChild(new NumberLabel(() => counted, shown => shown > LargestCount ? $"{LargestCount}+" : $"{shown}", CountStyle));
    }

    public Badge(Func<bool> isShown)
        : this("ui/badge-alert", isShown)
    {
    }

    /// <summary>A mark with another picture, such as "ui/badge-check" or "ui/badge-up".</summary>
    public Badge(string sprite, Func<bool> isShown)
        : base(sprite) => this.Pin(Anchor.TopRight, -6, 6, Anchor.Center).ShownWhen(isShown);
}
