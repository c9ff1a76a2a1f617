namespace Greenstack.Game;

/// <summary>The lines that tell what a package holds. Its single strain and manager cards are a surprise.</summary>
public sealed class PackageRewards : BaseNonComponent
{
    private const string ChanceID = "legendary-strain-cards-chance";

    public static IEnumerable<DealRewardInfo> Of(StorePackageSetting package)
    {
        if (package.StoreChestType is { } crate)
        {
            foreach (DealRewardInfo cards in Cards(CrateSettingsQuery.LootBoxByType(crate).CardDropSummary))
                yield return cards;
        }

        if (package.Gems > 0)
            yield return Currency("UI_Body_Gems", package.Gems, "label-gems");
        if (package.Tokins > 0)
            yield return Currency("Tokins-3", package.Tokins, "label-elixir");
        if (package.BoostSetting is { } boost)
        {
            yield return new DealRewardInfo(boost.IconSprite, boost.Description)
            {
                Icon2 = AssetManager.FindSprite("UI_Body_Daily Rewards CheckCircle Unchecked Icon"),
                Icon2Color = boost.FrameColor,
            };
        }
    }

    private static DealRewardInfo Currency(string icon, int amount, string nameKey) =>
        new(AssetManager.FindSprite(icon), $"{amount} {LocalizationController.Format(nameKey)}");

    private static IEnumerable<DealRewardInfo> Cards(LootBoxCardSummary box)
    {
        string legendary = box.IsLegendaryGuaranteed
            ? LocalizationController.Format("legendary-item-card")
            : Language.Lookup(ChanceID, LocalizationController.Format(ChanceID))
                .Replace("{chance}", $"{box.LegendaryChance}", StringComparison.Ordinal);
        (RarityLevels Rarity, int Count, string Words)[] lines =
        [
            (RarityLevels.Common, box.CommonCards, LocalizationController.Format("common-item-card")),
            (RarityLevels.Rare, box.RareCards, LocalizationController.Format("rare-item-card")),
            (RarityLevels.Epic, box.EpicCards, LocalizationController.Format("epic-item-card")),
            (RarityLevels.Legendary, box.LegendaryCards, legendary),
        ];
        Sprite? icon = AssetManager.FindSprite("Icon_Cards_Generic_Greyscale");
        return lines.Where(line => line.Count > 0).Select(line =>
            new DealRewardInfo(icon, CardFace.Heading(line.Words), line.Count) { IconColor = RarityColors.Lookup(line.Rarity) });
    }
}
