using System.Runtime.CompilerServices;

namespace Greenstack.Engine;

/// <summary>A letter's coverage, top row first; (Left, Bottom) is its lower left corner, in pixels from the pen.</summary>
/// <remarks>The coverage lies at the start of a borrowed array, which the next letter overwrites.</remarks>
internal readonly record struct GlyphBitmap(byte[] Coverage, int Width, int Height, int Left, int Bottom)
{
    /// <summary>The letter grown by <paramref name="radius"/> pixels with round joins. Its margin must be wide enough.</summary>
    /// <remarks>Fully optimised from the start, because most letters are made before the runtime would get round to it.</remarks>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public GlyphBitmap Thicken(float radius, ref byte[] grown)
    {
        int reach = (int)MathF.Ceiling(radius) + 1;
        if (grown.Length < Coverage.Length)
            grown = new byte[Coverage.Length];
        Array.Copy(Coverage, grown, Width * Height);
        for (int y = reach; y < Height - reach; y++)
        {
            for (int x = reach; x < Width - reach; x++)
            {
                // A pixel's coverage tells how far beyond its centre the true edge lies, which keeps the result smooth.
                if (IsOnEdge((y * Width) + x))
                    StampDisc(grown, x, y, reach, radius + (Coverage[(y * Width) + x] / 255f));
            }
        }

        return this with { Coverage = grown };
    }

    private bool IsOnEdge(int at) =>
        Coverage[at] > 0 && (Coverage[at - 1] & Coverage[at + 1] & Coverage[at - Width] & Coverage[at + Width]) < 255;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void StampDisc(byte[] target, int centreX, int centreY, int reach, float radius)
    {
        for (int dy = -reach; dy <= reach; dy++)
        {
            for (int dx = -reach; dx <= reach; dx++)
            {
                int at = ((centreY + dy) * Width) + centreX + dx;
                if (target[at] == 255)
                    continue;
                float share = Math.Clamp(radius - MathF.Sqrt((dx * dx) + (dy * dy)), 0, 1);
                target[at] = Math.Max(target[at], (byte)(share * 255));
            }
        }
    }
}
