namespace Greenstack.Engine;

/// <summary>The current world's random numbers. Provide a seeded or rigged <see cref="Random"/> to steer them.</summary>
public static class Dice
{
    private const int FloatSteps = 1 << 24;

    /// <summary>From 0 up to, but never, 1.</summary>
    public static float Value => Source.NextSingle();

    private static Random Source => World.Shared<Random>();

    public static void Seed(int seed) => World.Provide(new Random(seed));

    /// <summary>Both ends can come up.</summary>
    public static float Range(float min, float max) => min + ((max - min) * (Source.Next(FloatSteps + 1) / (float)FloatSteps));

    /// <summary>The upper end never comes up; an empty range gives <paramref name="min"/>.</summary>
    public static int Range(int min, int maxExclusive) => maxExclusive > min ? Source.Next(min, maxExclusive) : min;
}
