namespace Greenstack.Engine;

/// <summary>
/// Random numbers for looks alone. They are apart from <see cref="Dice"/>, so that drawing never changes the game.
/// </summary>
public static class Jitter
{
    public static float Range(float min, float max) => float.Lerp(min, max, World.Shared<Source>().NextSingle());

    public static float Range((float Min, float Max) range) => Range(range.Min, range.Max);

    public static int Index(int count) => World.Shared<Source>().Next(count);

    private sealed class Source() : Random(1);
}
