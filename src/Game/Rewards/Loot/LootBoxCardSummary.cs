namespace Greenstack.Game;

/// <summary>The most cards of each rarity that a box can give this player.</summary>
public sealed class LootBoxCardSummary
{
    public LootBoxCardSummary(IEnumerable<LootBoxEntrySetting> lines)
    {
        // If all cards of a line belong to locked places, it drops nothing, so it mustn't promise any.
        foreach (LootBoxEntrySetting line in lines.Where(line => line.LootTable.Length > 0))
        {
            switch (line.CrateRarity)
            {
                case "common":
                    CommonCards += line.MostPicks;
                    break;
                case "rare":
                    RareCards += line.MostPicks;
                    break;
                case "epic":
                    EpicCards += line.MostPicks;
                    break;
                case "legendary":
                    LegendaryCards += line.MostPicks;
                    LegendaryChance += line.DropChance;
                    break;
            }
        }
    }

    public int CommonCards { get; }

    public int RareCards { get; }

    public int EpicCards { get; }

    public int LegendaryCards { get; }

    /// <summary>In percent.</summary>
    public int LegendaryChance { get; }

    public bool IsLegendaryGuaranteed => LegendaryChance >= 100 && LegendaryCards > 0;

    /// <summary>Includes legendary cards only if they are guaranteed.</summary>
    public int AllCards => CommonCards + RareCards + EpicCards + (IsLegendaryGuaranteed ? LegendaryCards : 0);

    public int CountOf(RarityLevels rarity) => rarity switch
    {
        RarityLevels.Common => CommonCards,
        RarityLevels.Rare => RareCards,
        RarityLevels.Epic => EpicCards,
        _ => LegendaryCards,
    };
}
