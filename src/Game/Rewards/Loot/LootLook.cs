namespace Greenstack.Game;

/// <summary>How a reward looks wherever it is shown: its icon, its amount in words, and its flight to where it is kept.</summary>
/// <param name="Type">Null for a drop whose row the design data no longer has.</param>
/// <param name="Key">The key of the boost, strain or crate, if the kind has several.</param>
/// <param name="Rarity">The rarity of cards, if it is known.</param>
public readonly record struct LootLook(LootDropTypes? Type, double Count, string? Key = null, RarityLevels? Rarity = null)
{
    public Sprite Icon => Boost?.IconSprite ?? Type switch
    {
        LootDropTypes.Cash => Money.CashIcon(),
        LootDropTypes.Gems => Picture("icons/gem"),
        LootDropTypes.Buds => Picture("icons/elixir"),
        LootDropTypes.StrainCard or LootDropTypes.ManagerCard
            when Rarity is { } rarity && CardNames.Icon(rarity, isManager: Type == LootDropTypes.ManagerCard) is { } card => card,
        LootDropTypes.StrainCard => Picture("icons/cards-strain"),
        LootDropTypes.ManagerCard => Picture("icons/cards-manager"),
        LootDropTypes.ConsumableBoost => Picture("icons/lightning"),
        LootDropTypes.Crate when CrateSkinsPrefab.FindIcon(Key) is { } crate => crate,
        _ => Picture("icons/parcel"),
    };

    /// <summary>"x12"; cash is a plain sum.</summary>
    public string Amount => (Type == LootDropTypes.Cash ? "" : "x") + Count.ToFigure();

    private ConsumableBoostSetting? Boost =>
        Type == LootDropTypes.ConsumableBoost && Key is not null ? GameSettingsManager.Instance.FindConsumableBoost(Key) : null;

    public static LootLook Of(LootDropData drop) => new(
        drop.LootDropType, drop.DroppedValueFloor, drop.LootEntry?.StrainSetting?.Key ?? drop.LootEntry?.ItemValue, drop.Rarity);

    /// <summary>Only shows the flight; the caller grants the reward.</summary>
    public void Fly(DooberOrigin from)
    {
        if (DooberController.Instance is not { } flights)
            return;

        switch (Type)
        {
            case LootDropTypes.Cash:
                flights.DropCash(Count, from);
                break;
            case LootDropTypes.Gems:
                flights.DropGems(Count, from);
                break;
            case LootDropTypes.Buds:
                flights.DropTokins(Count, from);
                break;
            case LootDropTypes.StrainCard when GameSettingsManager.Instance.FindStrain(Key) is { } strain:
                flights.DropStrainCards(strain, Count, from);
                break;
            case LootDropTypes.ConsumableBoost:
                flights.DropBoost(Icon, Count, from);
                break;
            case LootDropTypes.Crate when CrateSettingsQuery.TryParseCrateSkin(Key, out CrateSkinType crate):
                flights.DropCrate(crate, from);
                OverlayMessageManager.Say("om-onDealBuy");
                break;
        }
    }

    private static Sprite Picture(string name) => SpriteCatalog.Current.Get(name);
}
