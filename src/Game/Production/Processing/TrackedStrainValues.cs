namespace Greenstack.Game;

/// <summary>How much each strain has brought in, in the order of their first deliveries.</summary>
public sealed class TrackedStrainValues
{
    /// <summary>If false, every delivery is listed separately.</summary>
    public bool CombineStatsByStrain { get; init; } = true;

    public List<StrainStat> Stats { get; } = [];

    public double TotalProduction => Stats.Sum(stat => stat.Value);

    /// <param name="strainKey">Anything that identifies the strain, such as its bud's picture.</param>
    public void AddStrainValue(object? strainKey, double value, RarityLevels rarity)
    {
        if (value <= 0)
            return;

        int known = CombineStatsByStrain ? Stats.FindIndex(stat => Equals(stat.StrainKey, strainKey)) : -1;
        if (known < 0)
            Stats.Add(new StrainStat(strainKey, value, rarity));
        else
            Stats[known] = Stats[known] with { Value = Stats[known].Value + value };
    }

    public void Clear() => Stats.Clear();

    public readonly record struct StrainStat(object? StrainKey, double Value, RarityLevels Rarity);
}
