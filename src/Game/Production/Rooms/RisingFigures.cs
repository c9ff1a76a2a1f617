/*
 * Animates amounts from a fixed ring of figures, so that showing one creates no new figure. Show
 * overwrites the oldest slot, which means a fifth amount within 1.2 seconds cuts the first one
 * short. Draw derives height, zoom and alpha from each figure's age, and writes its text when it
 * is first drawn.
 */
namespace Greenstack.Game;

/// <summary>Amounts that spring up at the object's place, rise and fade. One that nobody sees is never written out.</summary>
public sealed class RisingFigures(TextStyle style, string prefix, float rise) : Renderer
{
    private const int MostAtOnce = 4;
    private const float Seconds = 1.2f;

    private static readonly Rect Box = Rect.Around(Vector2.Zero, new Vector2(120, 40));
    private static readonly Curve ZoomOverLife = new((0, 0.3f), (0.2f, 1, Ease.OutBack));
    private static readonly Curve AlphaOverLife = new((0.7f, 1), (1, 0));

    private readonly Figure[] figures = [.. Enumerable.Range(0, MostAtOnce).Select(_ => new Figure(new TextBlock { Style = style }))];
    /// <summary>
    /// The slot that Show fills next; counting on from it visits the slots in order of birth.
    /// </summary>
    private int oldest;

    public void Show(double amount)
    {
        (figures[oldest].Unwritten, figures[oldest].Birth) = (amount, FrameTime.Now);
        oldest = (oldest + 1) % MostAtOnce;
    }

    public override void Draw(DrawList list)
    {
        for (int i = 0; i < MostAtOnce; i++)
        {
            // Oldest first, so that newer figures are drawn over older ones.
            Figure figure = figures[(oldest + i) % MostAtOnce];
            float age = (float)(FrameTime.Now - figure.Birth) / Seconds;
            if (age >= 1)
                continue;
            // Clearing the amount keeps later frames from formatting it again.
            if (figure.Unwritten is { } amount)
                (figure.Text.Text, figure.Unwritten) = (prefix + amount.Readable().TrimEnd(), null);
            var place = Affine.At(new Vector2(0, rise * Ease.OutSine.At(age)), zoom: ZoomOverLife.At(age));
            figure.Text.Draw(list, Owner.LocalToWorld.Apply(place), Box, new Color(Color.White, AlphaOverLife.At(age)));
        }
    }

    private sealed record Figure(TextBlock Text)
    {
        public double? Unwritten { get; set; }

        /// <summary>
        /// Makes the age of an unused slot infinite, so Draw skips it.
        /// </summary>
        public double Birth { get; set; } = double.NegativeInfinity;
    }
}
