/*
 * Describes what a slot will pay, from a saved settings key, the goal points and, for loot, the
 * drawn drop. CreateForSetting rolls points and loot once, when the slot is filled, so the row can
 * show beforehand exactly what a claim pays. The other members derive type, icon, label and
 * validity from the settings row and the drawn loot row, with DrawnRow being null for everything
 * but a loot drop.
 */
namespace Greenstack.Game;

/// <summary>The delivery that a slot holds.</summary>
public sealed class FreeDeliveryState : BaseNonComponent
{
    [JsonKey("dk")] public string DeliverySettingKey = "";
    [JsonKey("gpd")] public int GoalPointDrop;

    /// <summary>Null when the delivery is a crate.</summary>
    [JsonKey("ld")] public LootDropData? LootDrop;

    /// <summary>
    /// A row once found is kept here; a failed search leaves null and is repeated on the next read.
    /// </summary>
    private FreeDeliverySetting? mSetting;

    /// <summary>Null when the design data no longer has the row.</summary>
    public FreeDeliverySetting? DeliverySetting => mSetting ??= GameSettingsManager.FindFreeDelivery(DeliverySettingKey);

    public bool IsCrate => DeliverySetting?.ItemType == FreeDeliveryItemTypes.Crate;

    public bool IsLootDrop => DeliverySetting?.ItemType == FreeDeliveryItemTypes.LootDrop && LootDrop is not null;

    /// <summary>
    /// A loot delivery needs its drawn loot row as well as its settings row. For other types the
    /// settings row is enough.
    /// </summary>
    public bool IsValid => DeliverySetting is { } row && (row.ItemType != FreeDeliveryItemTypes.LootDrop || DrawnRow is not null);

    /// <summary>Identifies what the delivery brings, so that the three can be made different.</summary>
    public string DropTypeId => (IsCrate ? DeliverySetting?.ItemValue : LootDrop?.LootTableEntryId) ?? "";

    /// <summary>
    /// The value rolled for loot; a crate counts as 1.
    /// </summary>
    public double DropQuantity => IsLootDrop ? LootDrop!.DroppedValue : 1;

    public bool IsStrainCard => DrawnRow?.DropType == LootDropTypes.StrainCard;

    public bool IsManagerCard => DrawnRow?.DropType == LootDropTypes.ManagerCard;

    public ConsumableBoostSetting? Boost => DrawnRow is { IsBoostCard: true } row ? row.BoostSetting : null;

    public CrateSkinType? Crate => IsCrate ? CrateSettingsQuery.ParseCrateSkin(DeliverySetting?.ItemValue) : null;

    public Sprite? IconSprite =>
        Crate is { } crate ? CrateSkinsPrefab.FindIcon(crate) : IsLootDrop ? LootLook.Of(LootDrop!).Icon : null;

    /// <summary>
    /// The crate is tried first, then the kinds of loot in turn. What matches none of them is named
    /// as cards by rarity, and a delivery without a drawn row gets an empty label.
    /// </summary>
    public string Label => Crate is { } crate ? CrateSettingsQuery.GetName(crate) : DrawnRow switch
    {
        { IsGemsCard: true } => LocalizationController.Format("label-gemCount-wData", DropQuantity),
        { IsTokinsCard: true } => LocalizationController.Format("label-elixirCount-wData", DropQuantity),
        { IsCashCard: true } => LocalizationController.Format("label-cashCount-wData", DropQuantity.ToFigure()),
        { IsCrateCard: true } row => Counted(CrateSettingsQuery.GetName(CrateSettingsQuery.ParseCrateSkin(row.ItemValue))),
        { IsBoostCard: true } row => Counted(row.BoostSetting?.ShortDescription),
        { } cards => CardNames.Counted((int)DropQuantity, cards.CardRarity, IsManagerCard),
        null => "",
    };

    private LootTableEntrySetting? DrawnRow => IsLootDrop ? LootDrop!.LootEntry : null;

    public static FreeDeliveryState CreateForSetting(FreeDeliverySetting setting)
    {
        var delivery = new FreeDeliveryState
        {
            DeliverySettingKey = setting.Key,
            GoalPointDrop = Dice.Range(setting.GoalPointMin, setting.GoalPointMax),
        };
        if (setting.ItemType == FreeDeliveryItemTypes.LootDrop)
        {
            // The source name carries the settings key, in the same form that Claim uses for the
            // goal points.
            delivery.LootDrop = new LootDropData("Delivery-" + setting.Key);
            delivery.LootDrop.AssignFromLootTable(setting.ItemValue, assignRandomDropValue: true);
        }
        return delivery;
    }

    /// <summary>
    /// A quantity of 3 gives "x3" and the name, a quantity of 1 the bare name.
    /// </summary>
    private string Counted(string? name) => DropQuantity > 1 ? $"x{DropQuantity} {name}" : name ?? "";
}
