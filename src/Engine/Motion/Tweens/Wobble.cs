namespace Greenstack.Engine;

/// <summary>The shapes of movements that leave a value and come back to it.</summary>
internal static class Wobble
{
    /// <summary>
    /// Swings out to 1, then back and forth, less and less; <paramref name="elasticity"/> scales the swings below 0.
    /// </summary>
    public static float Punch(float share, int swings, float elasticity)
    {
        float swing = MathF.Sin(share * swings * MathF.PI) * (1 - (MathF.Floor(share * swings) / swings));
        return swing < 0 ? swing * elasticity : swing;
    }

    /// <summary>Darts between points on a shrinking unit circle, each opposite the last, give or take some degrees.</summary>
    public static Vector2 Shake(float share, int swings, float randomness, int seed)
    {
        int swing = (int)(share * swings);
        return Vector2.Lerp(TurningPoint(swing), TurningPoint(swing + 1), (share * swings) - swing);

        Vector2 TurningPoint(int index)
        {
            if (index == 0 || index >= swings)
                return Vector2.Zero;
            float degrees = (180 * (Noise(seed) + index)) + (randomness * Noise(seed + index));
            (float sin, float cos) = MathF.SinCos(MathHelper.ToRadians(degrees));
            return new Vector2(cos, sin) * (1 - ((index - 1f) / swings));
        }
    }

    /// <summary>
    /// From -1 to 1. It doesn't use <see cref="Dice"/>, since a shake mustn't change what the next crate holds.
    /// </summary>
    private static float Noise(int seed)
    {
        uint bits = (uint)seed * 0x9E3779B1;
        bits = (bits ^ (bits >> 15)) * 0x85EBCA6B;
        return ((bits >> 8) / (float)(1 << 23)) - 1;
    }
}
