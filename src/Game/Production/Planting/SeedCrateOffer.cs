namespace Greenstack.Game;

/// <summary>The store's crate that is suggested to a player without seeds.</summary>
public sealed class SeedCrateOffer : BaseComponent
{
    private readonly Icon picture = new(null, 134);
    private readonly UILocSheet cardCount = new(null, TextStyles.OnPaper(14));

    /// <summary>Null when the store shows none.</summary>
    public StoreChestSetting? StoreChest { get; private set; }

    /// <summary>The dearest chest with strain cards that the player can pay, or else the first one.</summary>
    public static StoreChestSetting? Choose()
    {
        int reached = Number(GameStateQuery.HighestUnlockedLocation);
        StoreChestSetting? offer = null;
        foreach (StoreChestSetting chest in GameSettingsManager.Settings.StoreChests)
        {
            bool isListed = chest.ShowInStore
                && Number(chest.StoreMinLocation) <= reached && reached <= Number(chest.StoreMaxLocation);
            if (!isListed || chest.CrateType is CrateSkinType.Manager1 or CrateSkinType.Manager2)
                continue;
            if (offer is null || (chest.GemCost <= GameState.Gems && chest.GemCost > offer.GemCost))
                offer = chest;
        }

        return offer;
    }

    public void Refresh()
    {
        StoreChest = Choose();
        Owner.Active = StoreChest is not null;
        if (StoreChest is null)
            return;
        picture.SetSprite($"{StoreChest.CrateType}-Icon");
        cardCount.SetText("label-cards-at-least", CountSureCards(StoreChest.CrateType));
    }

    protected override void OnAttach() => Owner.Holding(
        picture.CenterAt(86, 84),
        new UILocSheet("label-grower-crate", TextStyles.Figure) { Align = TextAlign.Left }.At(170, 44, Anchor.Left).Wide(166),
        new Row { Gap = 5, MaxWidth = 170, Children = [new Icon("icons/cards-strain", 27), cardCount] }.At(168, 73, Anchor.Left),
        new PriceButton(Tone.Orange, "icons/gem", () => StoreChest?.GemCost ?? 0, () => ComingSoon.Show(Feature.Crates))
            .Named("Crate").At(170, 95, 149, 52));

    private static int Number(string locationId) => int.TryParse(locationId, out int number) ? number : 0;

    private static int CountSureCards(CrateSkinType crate)
    {
        GameSettings design = GameSettingsManager.Settings;
        return design.LootBoxes
            .Where(line => line.CrateSkinType == crate && line.DropChance == 0)
            .Where(line => design.LootTables.Any(row => row.TableId == line.TableId && row.DropType == LootDropTypes.StrainCard))
            .Sum(line => line.QuantityMin);
    }
}
