namespace Greenstack.Engine;

/// <summary>The tweens that only widgets have.</summary>
public static class WidgetTweens
{
    private static readonly TweenProperty<Widget> Offset = new(o => o.Offset, (o, value) => o.Offset = value);
    private static readonly TweenProperty<Widget> Width = new(o => o.Width ?? o.Size.X, (o, value) => o.Width = value);
    private static readonly TweenProperty<ScrollView> Scroll = new(o => o.Scroll, (o, value) => o.Scroll = value);

    /// <summary>Moves a widget away from the place that the layout gives it; y grows upwards.</summary>
    public static Tween TweenOffset(this Widget target, Vector2 to, float seconds) => target.TweenTo(Offset, to, seconds);

    /// <summary>
    /// Like <see cref="TweenExtensions.PunchPosition"/>, but around the place that the layout gives the widget.
    /// </summary>
    public static Tween PunchOffset(this Widget target, Vector2 by, float seconds, int vibrato = 10, float elasticity = 1) =>
        TweenExtensions.Punch(target, Offset, by, seconds, vibrato, elasticity);

    public static Tween TweenWidth(this Widget target, float to, float seconds) => target.TweenTo(Width, to, seconds);

    public static Tween TweenScroll(this ScrollView target, Vector2 to, float seconds) => target.TweenTo(Scroll, to, seconds);
}
