/*
 * Holds, for each skin, a table from kinds of money picture to sprite names. A caller finds a skin
 * by its name or by a country's id, then asks it for a picture. NameToSpriteType turns the name of
 * an ordinary money picture into the kind to ask for, and treats a name it doesn't know as
 * Currency.
 */
namespace Greenstack.Game;

/// <summary>The pictures of an event's money. An event names its skin in <see cref="EventSetting.CashSkinName"/>.</summary>
public sealed class CurrencySkin
{
    /// <summary>
    /// The lookup is case-sensitive, so a key must match the name in the event's settings exactly.
    /// CashStack and CashOffer2 use the same sprite name, so new art for it shows in both.
    /// </summary>
    private static readonly Dictionary<string, CurrencySkin> Skins = new()
    {
        ["Event-Coins"] = new(new()
        {
            [CashSpriteType.Currency] = "icons/event-coin",
            [CashSpriteType.CashStack] = "goods/coins-2",
            [CashSpriteType.IdleCash] = "goods/idle-coins",
            [CashSpriteType.AdBanner] = "goods/ad-coins",
            [CashSpriteType.CostReduction] = "icons/event-coin-up",
            [CashSpriteType.CashOffer1] = "goods/coins-1",
            [CashSpriteType.CashOffer2] = "goods/coins-2",
            [CashSpriteType.CashOffer3] = "goods/coins-3",
            [CashSpriteType.CashOffer4] = "goods/coins-4",
        }),
    };

    private readonly Dictionary<CashSpriteType, string> spriteNames;

    private CurrencySkin(Dictionary<CashSpriteType, string> spriteNames) => this.spriteNames = spriteNames;

    public Sprite? Currency => GetSprite(CashSpriteType.Currency);

    public Sprite? CashStack => GetSprite(CashSpriteType.CashStack);

    /// <summary>
    /// The null test comes first because a dictionary throws on a null key; an unknown name gives
    /// null.
    /// </summary>
    public static CurrencySkin? Find(string? name) => name is null ? null : Skins.GetValueOrDefault(name);

    /// <summary>The skin of an event's country; null for an ordinary country.</summary>
    public static CurrencySkin? OfCountry(string? countryId) =>
        EventManager.IsEventId(countryId) ? GameSettingsManager.Instance.FindEvent(countryId)?.CashSkin : null;

    /// <summary>Which picture of a skin replaces a picture of ordinary money.</summary>
    public static CashSpriteType NameToSpriteType(string? name) => name switch
    {
        "Cash-Offer" or "CashStack" => CashSpriteType.CashStack,
        "Host_Welcome_Back" or "IdleCash" or "goods/idle-cash" => CashSpriteType.IdleCash,
        "2x-Ad-View-Banner" or "AdBanner" or "goods/ad-cash" => CashSpriteType.AdBanner,
        "CostReduction" or "Icon-Cash-Upgrade" or "icons/cash-up" => CashSpriteType.CostReduction,
        "Cash-Offer-1" or "goods/cash-1" => CashSpriteType.CashOffer1,
        "Cash-Offer-2" or "goods/cash-2" => CashSpriteType.CashOffer2,
        "Cash-Offer-3" or "goods/cash-3" => CashSpriteType.CashOffer3,
        "Cash-Offer-4" or "goods/cash-4" => CashSpriteType.CashOffer4,
        _ => CashSpriteType.Currency,
    };

    /// <summary>
    /// A kind without an entry gives null, which lets callers such as CountrySetting fall back with
    /// ??.
    /// </summary>
    public Sprite? GetSprite(CashSpriteType type) =>
        spriteNames.TryGetValue(type, out string? name) ? SpriteCatalog.Current.Get(name) : null;
}
