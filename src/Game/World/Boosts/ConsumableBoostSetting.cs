namespace Greenstack.Game;

/// <summary>The design row of a boost that is kept in the inventory under its key until it is used.</summary>
public sealed class ConsumableBoostSetting : BaseNonComponent
{
    private const string CanadaId = "2";
    private const string XProfitID = "boost-x-profit";

    [JsonKey("k")] public string Key = "";
    [JsonKey("t")] public ConsumableBoostType BoostType;
    [JsonKey("m")] public float Multiplier;

    /// <summary>How many seconds it runs or, for instant income, how many seconds of profit it pays.</summary>
    [JsonKey("d")] public double Duration;

    [JsonKey("gc")] public int GemCost;
    [JsonKey("i")] public string Icon = "";
    [JsonKey("ica")] public string CanadaIcon = "";
    [JsonKey("fs")] public string ForSale = "";
    [JsonKey("r")] public RarityLevels Rarity;

    /// <summary>The only location or event offer group where it counts; empty for all ordinary locations.</summary>
    [JsonKey("ll")] public string LocationLimited = "";

    public bool IsForSale => ForSale is "Y" or "y";

    /// <summary>
    /// At an event, instant income shows the event's money, and <see cref="Icon"/> only says which picture of it.
    /// </summary>
    public Sprite? IconSprite =>
        BoostType == ConsumableBoostType.InstantIncome && EventManager.CurrentLocationEventSetting?.CashSkin is { } skin
            ? skin.GetSprite(CurrencySkin.NameToSpriteType(Icon))
            : AssetManager.FindSprite(GameState.CurrentCountryId == CanadaId ? CanadaIcon : Icon);

    /// <summary>For instant income a pile of the local money, which grows with the rarity; otherwise the icon.</summary>
    public Sprite? LargePicture => BoostType == ConsumableBoostType.InstantIncome
        ? Money.Pile(Rarity switch { RarityLevels.Common => 1, RarityLevels.Rare => 2, _ => 4 })
        : IconSprite;

    public Color FrameColor => RarityColors.Lookup(Rarity);

    /// <summary>What instant income would pay now. Running boosts don't raise it.</summary>
    public double BaseIncome => BoostType == ConsumableBoostType.InstantIncome
        ? Duration * Math.Max(GameState.CurrentCountryState.BaseProfitPerSecond, DefaultSettings.MinCashPurchaseValue)
        : 0;

    /// <summary>The name of its kind.</summary>
    public string Title => LocalizationController.Format(BoostType switch
    {
        ConsumableBoostType.ProfitMultiplier => "boost-title-profit",
        ConsumableBoostType.GrowthMultiplier => "boost-title-growth",
        _ => "boost-title-income",
    });

    /// <summary>A growth boost ends with the event in which it is used.</summary>
    public double UsableSeconds => BoostType == ConsumableBoostType.GrowthMultiplier
        && EventManager.CurrentLocationEventState is { HasEventEnded: false } here
            ? here.SecondsOfUse(0, Duration)
            : Duration;

    public string DurationText => UsableSeconds.ToDuration().ToReadableString();

    /// <summary>What using it does. For instant income that is a sum, which grows with the shops.</summary>
    public string Description => BoostType switch
    {
        ConsumableBoostType.ProfitMultiplier =>
            LocalizationController.Format("boost-everywhere", Multiplier, LongDuration),
        ConsumableBoostType.GrowthMultiplier =>
            LocalizationController.Format("popup-boost-activate", Multiplier, BoostWord, LongDuration),
        _ => LocalizationController.Format("label-cashCount-wData", BaseIncome.ToFigure()),
    };

    /// <summary>
    /// What it is called until it is used. Unlike <see cref="Description"/>, this never reads as an amount of cash.
    /// </summary>
    public string Label => BoostType == ConsumableBoostType.InstantIncome
        ? $"{LongDuration} {LocalizationController.Format("label-income")}"
        : Description;

    /// <summary>A shorter <see cref="Label"/> for narrow places.</summary>
    public string ShortDescription => BoostType switch
    {
        ConsumableBoostType.ProfitMultiplier => $"{LocalizationController.Format(XProfitID, Multiplier)} ({DurationText})",
        ConsumableBoostType.GrowthMultiplier => LocalizationController.Format("boost-short-growth", Multiplier, DurationText),
        _ => LocalizationController.Format("event-reward-income", Duration.ToDuration().ToReadableString(2)),
    };

    /// <summary>The word for boosts at the current location.</summary>
    public static string BoostWord =>
        LocalizationController.Format(EventManager.IsCurrentLocationEvent ? "popup-crafting-boost" : "label-boost");

    private string LongDuration => UsableSeconds.ToDuration().ToReadableStringLong(maxParts: 2);

    /// <summary>Whether it can be used at a location. An event accepts only boosts that are made for it.</summary>
    public bool CountsAt(string locationId)
    {
        if (!EventManager.IsEventId(locationId))
            return BoostType != ConsumableBoostType.GrowthMultiplier
                && (LocationLimited.Length == 0 || LocationLimited == locationId);
        return LocationLimited.Length > 0
            && GameSettingsManager.FindEvent(locationId) is { } row
            && (LocationLimited == locationId || LocationLimited == row.EventOfferGroup);
    }
}
