namespace Greenstack.Game;

/// <summary>Figures that the reports list separately for each rarity.</summary>
public static class RarityParameters
{
    /// <param name="keyPattern">Its {0} is replaced by the rarity's name in lower case.</param>
    public static void AddByRarity(this Dictionary<string, object> parameters, string keyPattern, Func<RarityLevels, int> count)
    {
        foreach (RarityLevels rarity in Enum.GetValues<RarityLevels>())
            parameters[SafeFormat.Apply(keyPattern, rarity.ToString().ToLowerInvariant())] = count(rarity);
    }
}
