namespace Greenstack.Engine;

/// <summary>The tweens that only widgets have.</summary>
public static class WidgetTweens
{
    private static readonly TweenProperty<Widget> Offset = new(o => o.Offset, (o, value) => o.Offset = value);
    private static readonly TweenProperty<Widget> Width = new(o => o.Width ?? o.Size.X, (o, value) => o.Width = value);
    private static readonly TweenProperty<ScrollView> Scroll = new(o => o.Scroll, (o, value) => o.Scroll = value);

    /// <summary>Moves a widget against the place that the layout gives it; y grows upwards.</summary>
    public static Tween TweenOffset(this Widget target, Vector2 to, float seconds) => target.TweenTo(Offset, to, seconds);

    public static Tween TweenWidth(this Widget target, float to, float seconds) => target.TweenTo(Width, to, seconds);

    public static Tween TweenScroll(this ScrollView target, Vector2 to, float seconds) => target.TweenTo(Scroll, to, seconds);
}
