namespace Greenstack.Game;

/// <summary>A scrolling list of elements. Its ends are shaded where there is more to see.</summary>
public sealed class UI_ListObjects : UI_Component
{
    public const float MIN_TO_HIDE_GRADIENT = 0.05f;

    /// <param name="list">A column or a grid.</param>
    public UI_ListObjects(Widget list, float height)
    {
        ListTransform = list;
        ScrollRectRT = new ScrollView(list) { Height = height, ClipMargin = new Edges(6, 4, 6, 6) };
        this.Holding(
            ScrollRectRT, UpperShadowScroll.Pin(Anchor.Top).StretchX(), BottomShadowScroll.Pin(Anchor.Bottom).StretchX());
    }

    public Widget ListTransform { get; }

    public ScrollView ScrollRectRT { get; }

    public Image UpperShadowScroll { get; } = new("ui/scroll-shade-top");

    public Image BottomShadowScroll { get; } = new("ui/scroll-shade-bottom");

    public void addComponentToTheList(UI_Component element)
    {
        element.SetParent(ListTransform);
        element.Zoom = 1;
        ScrollRectRT.VerticalPosition = 1;
    }

    /// <param name="position">Its y is 1 at the top of the list and 0 at the bottom.</param>
    public void checkForScrollShadows(Vector2 position)
    {
        bool overflows = ListTransform.Active && ScrollRectRT.Range.Y > 0;
        UpperShadowScroll.Active = overflows && position.Y < 1 - MIN_TO_HIDE_GRADIENT;
        BottomShadowScroll.Active = overflows && position.Y > MIN_TO_HIDE_GRADIENT;
    }

    protected override void Poll() => checkForScrollShadows(new Vector2(0, ScrollRectRT.VerticalPosition));
}
