/*
 * Holds a location's design values and derives its milestones and currency names from them. The
 * milestones are picked by OwnOrShared from the tables of the location's country, which is looked
 * up in the document in use, and are kept after the first read. CopyFor turns a location into the
 * venue of an event: the copy takes the event's key, while venueId still leads to the milestones
 * of the source.
 */
namespace Greenstack.Game;

/// <summary>The design row of a location, ordinary or event.</summary>
public sealed class LocationGameSettings : BaseNonComponent
{
    /// <summary>A whole number, or an event's id.</summary>
    public string LocationId = "";

    public string CountryId = "";
    public PlotGroupSetting[] PlotGroups = [];
    public PlotSetting[] Plots = [];
    public int TokinsPerMilestone;
    [JsonAlias("c1")] public string Crate1Id = "";
    [JsonAlias("c2")] public string Crate2Id = "";
    [JsonAlias("c3")] public string Crate3Id = "";
    [JsonAlias("c4")] public string Crate4Id = "";
    [JsonAlias("c5")] public string Crate5Id = "";
    [JsonAlias("c6")] public string Crate6Id = "";
    [JsonAlias("mg1")] public string Manager1CrateId = "";
    [JsonAlias("mg2")] public string Manager2CrateId = "";

    /// <summary>The growth factor that the map shows.</summary>
    public float GrowMultiplier;

    public float ManagerCostMultiplier;
    public float ProcessingTapMultiplier;
    public float GrowRoomTapMulitplier;
    public double UnlockCost;
    public string Name = "";
    public string EventName = "";
    public string IconName = "";
    public string EventIconName = "";

    /// <summary>Its place in the progression. A higher number comes later.</summary>
    public int Order;

    /// <summary>In a copy for an event: the location whose milestones it shares.</summary>
    private string? venueId;

    /// <summary>
    /// Null means not yet worked out; an empty array is a finished result and isn't looked up
    /// again.
    /// </summary>
    private MilestoneSetting[]? plotMilestones;
    private MilestoneSetting[]? dispensaryMilestones;
    private MilestoneSetting[]? processingMilestones;

    public CountrySetting? CountrySetting => GameSettingsManager.FindCountry(CountryId);

    public MilestoneSetting[] PlotMilestones => plotMilestones ??= OwnOrShared(CountrySetting?.PlotMilestones);

    public MilestoneSetting[] DispensaryMilestones => dispensaryMilestones ??= OwnOrShared(CountrySetting?.DispensaryMilestones);

    public MilestoneSetting[] ProcessingMilestones => processingMilestones ??= OwnOrShared(CountrySetting?.ProcessingMilestones);

    public string CashOneName => CurrencyName("Cash.1");

    public string CashManyName => CurrencyName("Cash.Many");

    public string CoinOneName => CurrencyName("Coin.1");

    public string CoinManyName => CurrencyName("Coin.Many");

    /// <summary>The same shop under the key of an event, which forms a country of its own.</summary>
    internal LocationGameSettings CopyFor(EventSetting liveEvent)
    {
        // The clone is shallow, so the plots and groups are copied one by one below; otherwise
        // re-keying them would change the source's rows.
        var copy = (LocationGameSettings)MemberwiseClone();
        copy.venueId = LocationId;
        // With the event key as its country too, CountrySetting finds the event's country and not
        // that of the source.
        copy.LocationId = copy.CountryId = liveEvent.Key;
        copy.EventName = liveEvent.Name;
        copy.PlotGroups = Array.ConvertAll(PlotGroups, group => group.CopyFor(liveEvent.Key));
        copy.Plots = Array.ConvertAll(Plots, plot => plot.CopyFor(liveEvent.Key));
        return copy;
    }

    /// <summary>
    /// Own rows replace the shared ones and are never mixed with them. If a country has two rows
    /// for location "3" and one without a location, "3" gets the two and "4" gets the one. Without
    /// a country there are no milestones.
    /// </summary>
    private MilestoneSetting[] OwnOrShared(MilestoneSetting[]? ofCountry)
    {
        if (ofCountry is null)
            return [];

        MilestoneSetting[] own = Array.FindAll(ofCountry, row => row.LocationId == (venueId ?? LocationId));
        return own.Length > 0 ? own : Array.FindAll(ofCountry, row => string.IsNullOrEmpty(row.LocationId));
    }

    /// <summary>
    /// The id goes directly before the form: location "3" with "Cash.1" asks for
    /// "Names.Currency.3Cash.1", and "Default" asks for "Names.Currency.Cash.1".
    /// </summary>
    private string CurrencyName(string form) =>
        LocalizationManager.Resolve($"[#Names.Currency.{(LocationId == "Default" ? "" : LocationId)}{form}]");
}
