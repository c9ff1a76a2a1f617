/*
 * Turns a package into display lines in a fixed order: the crate's cards by rarity, then gems,
 * Tokins and the boost. Of walks the package and leaves out whatever it lacks, with Cards and
 * Currency wording the lines. Nothing is stored between calls.
 */
namespace Greenstack.Game;

/// <summary>The lines that say what a package holds. Single strain and manager cards are kept as a surprise.</summary>
public sealed class PackageRewards : BaseNonComponent
{
    private const string ChanceID = "legendary-strain-cards-chance";

    /// <summary>
    /// Runs only as it is enumerated, so sprites and texts are looked up then, and a second
    /// enumeration would look them up again.
    /// </summary>
    public static IEnumerable<DealRewardInfo> Of(StorePackageSetting package)
    {
        if (package.StoreChestType is { } crate)
        {
            foreach (DealRewardInfo cards in Cards(CrateSettingsQuery.LootBoxByType(crate)))
                yield return cards;
        }

        if (package.Gems > 0)
            yield return Currency("UI_Body_Gems", package.Gems, "label-gemCount-wData");
        if (package.Tokins > 0)
            yield return Currency("Tokins-3", package.Tokins, "label-elixirCount-wData");
        if (package.BoostSetting is { } boost)
        {
            yield return new DealRewardInfo(boost.IconSprite, boost.Label)
            {
                Icon2 = AssetManager.FindSprite("UI_Body_Daily Rewards CheckCircle Unchecked Icon"),
                Icon2Color = boost.FrameColor,
            };
        }
    }

    private static DealRewardInfo Currency(string icon, int amount, string textKey) =>
        new(AssetManager.FindSprite(icon), LocalizationController.Format(textKey, amount));

    private static IEnumerable<DealRewardInfo> Cards(LootBoxSetting box)
    {
        LootBoxCardSummary cards = box.CardDropSummary;
        // GetValues goes by the numeric value of the rarities, so their numbers set the order of
        // the lines.
        foreach (RarityLevels rarity in Enum.GetValues<RarityLevels>())
        {
            int count = cards.CountOf(rarity);
            if (count <= 0)
                continue;
            // A legendary that isn't guaranteed is worded as a chance instead of a count. With a
            // LegendaryChance of 20, "{chance}" in the text becomes "20".
            string words = rarity == RarityLevels.Legendary && !cards.IsLegendaryGuaranteed
                ? Language.Lookup(ChanceID, LocalizationController.Format(ChanceID))
                    .Replace("{chance}", $"{cards.LegendaryChance}", StringComparison.Ordinal)
                : CardFace.Heading(CardNames.Words(count, rarity, box.HasManagerCards));
            yield return new DealRewardInfo(CardNames.Icon(rarity, box.HasManagerCards), words, count);
        }
    }
}
