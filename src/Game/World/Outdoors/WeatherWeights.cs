namespace Greenstack.Game;

public enum WeatherTypes
{
    Rain,
    Snow,
    Both,
    None,
}

/// <summary>
/// How often a town has each kind of weather, relative to the others. Together these always fit into an integer.
/// </summary>
public sealed class WeatherWeights
{
    public ushort RainWeight;
    public ushort SnowWeight;
    public ushort BothWeight;
    public ushort NoneWeight;

    /// <summary>If no weight is above 0, it rains.</summary>
    public WeatherTypes Roll()
    {
        ReadOnlySpan<int> weights = [RainWeight, SnowWeight, BothWeight, NoneWeight];
        WeatherTypes choice = WeatherTypes.Rain;
        for (int kind = 0, total = 0; kind < weights.Length; kind++)
        {
            if (weights[kind] > 0 && Jitter.Index(total += weights[kind]) < weights[kind])
                choice = (WeatherTypes)kind;
        }

        return choice;
    }
}
