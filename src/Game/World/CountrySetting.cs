namespace Greenstack.Game;

/// <summary>
/// The design row of a country: its locations, their milestones and its cash. An event is a country of its own.
/// </summary>
public sealed class CountrySetting : BaseNonComponent
{
    [JsonKey("id")] public string Id = "";

    /// <summary>The first is unlocked together with the country.</summary>
    [JsonKey("locations")] public string[] Locations = [];

    [JsonKey("plotMilestones")] public MilestoneSetting[] PlotMilestones = [];
    [JsonKey("dispensaryMilestones")] public MilestoneSetting[] DispensaryMilestones = [];
    [JsonKey("processingMilestones")] public MilestoneSetting[] ProcessingMilestones = [];
    [JsonKey("unlockCost")] public double UnlockCost;

    /// <summary>The country whose cash pays <see cref="UnlockCost"/>.</summary>
    [JsonKey("unlockCurrency")] public string UnlockCostCountryCurrency = "";

    [JsonKey("cashIcon")] public string CashIconName = "";

    /// <summary>For an event's country, this may be authored as a text key.</summary>
    [JsonKey("name")]
    public string Name { get => LocalizationController.Format(field); set; } = "";

    public string CashStackIconName => Id == "2" ? "CA-Cash-Offer" : "Cash-Offer";

    public Sprite? CashIconSprite => CurrencySkin.OfCountry(Id)?.Currency ?? AssetManager.FindSprite(CashIconName);

    public Sprite? CashStackIconSprite => CurrencySkin.OfCountry(Id)?.CashStack ?? AssetManager.FindSprite(CashStackIconName);

    /// <summary>A country with the same cash and milestones, for the one location of an event.</summary>
    internal CountrySetting CopyFor(EventSetting liveEvent)
    {
        var copy = (CountrySetting)MemberwiseClone();
        copy.Id = liveEvent.Key;
        copy.Name = liveEvent.Name;
        copy.Locations = [liveEvent.Key];
        return copy;
    }
}
