/*
 * Keeps up to 12 figures in a ring, where each slot holds a text block, an origin and a start
 * time. Show fills the next slot, and Draw works out height, zoom and opacity from the time since
 * the start, so nothing has to remove a figure that has run out. A thirteenth figure within one
 * lifetime replaces the oldest.
 */
namespace Greenstack.Game;

/// <summary>Gains such as "+1.2 K" that rise from where they were made and fade.</summary>
public sealed class RisingFigures : Renderer
{
    private const int Capacity = 12;
    private const float Rise = 38;

    private static readonly Rect Box = Rect.Around(Vector2.Zero, new Vector2(120, 30));
    private static readonly Curve ZoomOverLife = new((0, 0.4f), (0.25f, 1, Ease.OutBack));
    /// <summary>
    /// Opaque for the first 60% of the life, which is 0.45 of the usual 0.75 seconds, then fading
    /// to nothing.
    /// </summary>
    private static readonly Curve AlphaOverLife = new((0.6f, 1), (1, 0));

    private static readonly TextStyle UsualStyle =
        TextStyles.Outlined(17, Palette.Hex(0x1f5c1a), 4) with { Color = Palette.GainOnDark, Drop = 1 };

    private readonly (TextBlock? Text, Vector2 Origin, double Start)[] figures = new (TextBlock?, Vector2, double)[Capacity];
    private int next;

    public float Seconds { get; init; } = 0.75f;

    public float LetterSize { get; init; } = UsualStyle.Size;

    /// <param name="origin">In the object's own space.</param>
    public void Show(double amount, Vector2 origin)
    {
        Span<char> buffer = stackalloc char[1 + NumberFormat.LongestText];
        buffer[0] = '+';
        int length = 1 + Money.WriteFigure(buffer[1..], amount).Length;

        // Once the last figure has gone, so have all others, and the first text can be used again.
        if (FrameTime.Now - figures[(next + Capacity - 1) % Capacity].Start >= Seconds)
            next = 0;
        // A slot's text block is made on first use and kept for later figures.
        TextBlock text = figures[next].Text ?? new TextBlock { Style = UsualStyle with { Size = LetterSize } };
        text.SetText(buffer[..length]);
        figures[next] = (text, origin, FrameTime.Now);
        next = (next + 1) % Capacity;
    }

    public override void Draw(DrawList list)
    {
        // Starts at the slot to be overwritten next, so that newer figures are drawn over older
        // ones.
        for (int i = 0; i < Capacity; i++)
        {
            (TextBlock? text, Vector2 origin, double start) = figures[(next + i) % Capacity];
            float share = (float)(FrameTime.Now - start) / Seconds;
            if (text is null || share >= 1)
                continue;
            var place = Affine.At(origin + new Vector2(0, Rise * Ease.OutQuad.At(share)), zoom: ZoomOverLife.Evaluate(share));
            text.Draw(list, Owner.LocalToWorld.Apply(place), Box, new Color(Color.White, AlphaOverLife.Evaluate(share)));
        }
    }
}
