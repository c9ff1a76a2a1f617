namespace Greenstack.Game;

/// <summary>A vertical list that takes the room left in its window. Its ends are shaded where there is more to see.</summary>
public sealed class ScrollList : ScrollView
{
    private const float FadeWay = 30;

    private readonly Image above = new("ui/scroll-shade-top");
    private readonly Image below = new("ui/scroll-shade-bottom");

    /// <param name="content">Usually a column or grid.</param>
    /// <param name="overhang">How far outlines and badges may reach beyond the list before they are cut off.</param>
    public ScrollList(Widget content, Edges? overhang = null)
        : base(content)
    {
        ClipMargin = overhang ?? new Edges(11, 4, 11, 6);
        var sides = new Edges(-ClipMargin.Left, 0, -ClipMargin.Right, 0);
        AddChild(above.Pin(Anchor.Top, 0, -ClipMargin.Top).StretchX()).Margin = sides;
        AddChild(below.Pin(Anchor.Bottom, 0, ClipMargin.Bottom).StretchX()).Margin = sides;
    }

    protected override void Poll()
    {
        base.Poll();
        above.Alpha = Scroll.Y / FadeWay;
        below.Alpha = Range.Y > 0 ? (Range.Y - Scroll.Y) / FadeWay : 0;
    }
}
