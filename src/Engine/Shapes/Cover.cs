namespace Greenstack.Engine;

/// <summary>Darkens the whole view but for a soft-edged hole, which lies around its object and scales with it.</summary>
public sealed class Cover : Renderer, IFadeable
{
    private const int StencilRadius = 128;
    private const float Softness = 14;

    public Color Color { get; set; } = new(0x1D, 0x0F, 0x38, 170);

    public float Alpha { get; set; } = 1;

    /// <summary>Zero for no hole.</summary>
    public Vector2 HoleSize { get; set; }

    /// <summary>Unless it is set the corners are as round as can be, so a hole as wide as high is a circle.</summary>
    public float CornerRadius { get; set; } = float.MaxValue;

    public override void Draw(DrawList list)
    {
        Affine view = list.View;
        Affine toScreen = view.Apply(Owner.LocalToWorld);
        Rect hole = toScreen.Apply(Rect.Around(Vector2.Zero, HoleSize));
        float radius = Math.Min(CornerRadius * toScreen.AxisY.Length(), Math.Min(hole.Width, hole.Height) / 2);
        Rect inner = hole.Shrink(radius);
        Rect all = list.Clip.Union(hole);

        // Five by five cells: the rim of the view, the hole's edge, its clear middle, its edge, the rim.
        ReadOnlySpan<float> x = [all.Left, hole.Left, inner.Left, inner.Right, hole.Right, all.Right];
        ReadOnlySpan<float> y = [all.Bottom, hole.Bottom, inner.Bottom, inner.Top, hole.Top, all.Top];
        const float Rim = 1f / StencilRadius;
        ReadOnlySpan<float> uv = [Rim, Rim, 0.5f, 0.5f, 1 - Rim, 1 - Rim];
        TexturePage page = World.Shared<Stencil>().Page;
        var tint = new Color(Color, (int)(Color.A * Alpha));

        list.View = Affine.Identity;
        for (int row = 0; row < 5; row++)
        {
            for (int column = 0; column < 5; column++)
            {
                var cell = Rect.FromEdges(x[column], y[row], x[column + 1], y[row + 1]);
                if (!cell.IsEmpty && (row, column) != (2, 2))
                    list.Add(page, Affine.Identity, cell, new(uv[column], uv[row]), new(uv[column + 1], uv[row + 1]), tint);
            }
        }

        list.View = view;
    }

    /// <summary>A white square with a round hole that stops just short of its sides.</summary>
    private sealed class Stencil
    {
        private const int Side = 2 * StencilRadius;

        public TexturePage Page { get; } = new("cover", Side, Side) { PendingPixels = Paint() };

        private static byte[] Paint()
        {
            byte[] pixels = new byte[Side * Side * 4];
            for (int i = 0; i < Side * Side; i++)
            {
                float distance = new Vector2((i % Side) + 0.5f - StencilRadius, (i / Side) + 0.5f - StencilRadius).Length();
                float opacity = Ease.InOutSine.At(1 - ((StencilRadius - 4 - distance) / Softness));
                pixels.AsSpan(i * 4, 4).Fill((byte)(opacity * 255));
            }

            return pixels;
        }
    }
}
