namespace Greenstack.Game;

/// <summary>
/// Draws the eye to the button that holds it: a white sweep over its face every few seconds, and pulses on request.
/// </summary>
public sealed class ButtonShine : Widget
{
    private const float Period = 3;
    private const float SweepSeconds = 0.55f;
    private const float BandWidth = 36;
    private const int Layers = 4;
    private static readonly Color LayerColor = new(255, 255, 255, 34);

    private readonly Sprite face = SpriteCatalog.Current.Get("ui/btn-shine");

    /// <param name="sweepsWhen">Asked every frame in sight.</param>
    public ButtonShine(Func<bool> sweepsWhen) => this.Stretch(new Edges(1.5f, 1.5f, 1.5f, 7)).ShownWhen(sweepsWhen);

    /// <summary>How bright the pulsing glow behind a button is. All of them pulse together.</summary>
    public static float GlowAlpha => 0.85f + (0.15f * (float)Math.Sin(FrameTime.Now * Math.Tau));

    /// <summary>The short pulse with which a button in the world responds.</summary>
    public static void Bump(Widget button)
    {
        button.KillTweens(complete: true);
        Tweens.Sequence(button)
            .Append(button.TweenScale(new Vector2(1.15f, 1.2f), 0.05f).Eased(Ease.OutSine))
            .Append(button.TweenZoom(1, 0.05f).Eased(Ease.InSine));
    }

    /// <summary>Three pulses that say "this one".</summary>
    public static void Highlight(Widget button) =>
        button.TweenZoom(1.1f, 0.16f).From(1).Eased(Ease.InOutSine).Looped(6, yoyo: true);

    protected override void Draw(DrawList list)
    {
        float share = (float)(FrameTime.Now % Period) / SweepSeconds;
        if (share >= 1)
            return;

        // Narrower and narrower bands on top of each other make a soft edge.
        float middle = float.Lerp(Rect.Left - BandWidth, Rect.Right + BandWidth, share);
        for (int layer = 1; layer <= Layers; layer++)
        {
            Rect band = Rect.Around(new Vector2(middle, Rect.Center.Y), Size with { X = BandWidth * layer / Layers });
            if (band.Overlaps(Rect))
                list.Add(face, LocalToWorld, Rect, LayerColor, band.Intersect(Rect));
        }
    }
}
