namespace Greenstack.Game;

/// <summary>The player's record of a country. Each country, and each live event, has cash of its own.</summary>
public sealed class CountryState(string countryId) : BaseNonComponent
{
    [JsonKey("id")]
    public string CountryId = countryId;

    [JsonKey("u")]
    public bool IsUnlocked;

    /// <summary>The sum of all credits; spending never lowers it.</summary>
    [JsonKey("lte")]
    public double LifeTimeEarning;

    [JsonKey("trc")]
    public int TotalReplantCount;

    [JsonKey("tma")]
    public int TotalManagersActivated;

    [JsonKey("ttu")]
    public int TotalTablesUpgraded;

    [JsonKey("ttmp")]
    public int TotalTableMilestonesPurchased;

    [JsonKey("ttp")]
    public int TotalTablesPurchased;

    /// <summary>The balance. Change it through <see cref="AddCash"/> and <see cref="DeductCash"/>.</summary>
    [Essential, JsonKey("c")]
    public double Cash;

    /// <summary>An absence that the welcome-back screen has yet to report. Its income has already been paid.</summary>
    public Timestep? UntoldAbsence;

    private double cashInFlight;

    public CountrySetting? Setting => GameSettingsManager.FindCountry(CountryId);

    public bool IsEvent => EventManager.IsEventId(CountryId);

    /// <summary>Some of the balance was credited silently, and has yet to be shown flying to the top bar.</summary>
    public bool HasCashInFlight => cashInFlight > 0;

    /// <summary>The balance that the top bar shows.</summary>
    public double ShownCash => Cash - cashInFlight;

    public double ProfitPerSecond => SumOverLocations(static id => GameStateQuery.LocationProfitPerSecond(id));

    public double BaseProfitPerSecond => SumOverLocations(static id => GameStateQuery.LocationBaseProfitPerSecond(id));

    /// <summary>The country whose cash buys this one.</summary>
    public CountryState? PayingCountry =>
        Setting is { UnlockCostCountryCurrency: { Length: > 0 } id } ? GameState.FindOrCreateCountryState(id) : null;

    public bool CanAffordUnlock => !IsUnlocked && Setting?.UnlockCost <= PayingCountry?.Cash;

    /// <summary>Buys the country together with its first location; false if it can't be bought.</summary>
    public bool TryUnlock()
    {
        if (IsUnlocked || Setting is not { Locations: [var first, ..] } setting
            || PayingCountry?.DeductCash(setting.UnlockCost) != true)
            return false;
        AnalyticsManager.Send("unlock_country", new() { ["Country"] = CountryId, ["UnlockCost"] = setting.UnlockCost });
        GameState.FindOrCreateLocationState(first).Unlock();
        AnalyticsManager.Send("unlock_location", new() { ["Location"] = first, ["UnlockCost"] = 0 });
        return true;
    }

    /// <summary>Credits an amount. The HUD doesn't show a silent credit until <see cref="UpdateCash"/>.</summary>
    public void AddCash(double amount, bool silent = false)
    {
        if (!double.IsFinite(amount))
            return;
        LifeTimeEarning += amount;
        Cash += amount;
        if (silent)
            cashInFlight += amount;
        else
            Announce();
        GameEvents.Trigger_CashChanged();
        GameEvents.Trigger_CashAdded(CountryId, amount);
    }

    /// <summary>
    /// Pays a price if the balance allows. Both are rounded in the player's favour: 9.5 in cash pays a price of 10.7.
    /// </summary>
    public bool DeductCash(double amount)
    {
        // A price curve that is missing from the design data gives -1, which mustn't pay the buyer.
        if (!double.IsFinite(amount) || amount < 0)
            return false;
        double price = Math.Floor(amount);
        if (!(price <= Math.Ceiling(Cash)))
            return false;

        Cash = Math.Max(0, Cash - price);
        GameEvents.Trigger_CashChanged();

        // The price may have been paid with cash that is still in flight, so the top bar no longer waits for it.
        UpdateCash();
        return true;
    }

    /// <summary>Replaces the balance. The difference counts as neither earned nor spent.</summary>
    public void _SetCash(double amount)
    {
        if (!double.IsFinite(amount))
            return;
        Cash = amount;
        UpdateCash();
    }

    /// <summary>Asks the HUD to show the whole balance, silent credits included.</summary>
    public void UpdateCash()
    {
        cashInFlight = 0;
        Announce();
    }

    /// <summary>
    /// The first twenty tables of a country are milestones for the attribution service, except the one that the tutorial gives.
    /// </summary>
    public void CountTablePurchase()
    {
        TotalTablesPurchased++;
        if (GameState.TutorialStepNumber > (int)BaseGameTutorialStepId.AssignTable)
            AdjustController.InstanceOrNull?.TrackCustomEvent($"craft_item_{TotalTablesPurchased}");
    }

    private void Announce() => GameEvents.Trigger_CashBalanceUpdated(this);

    private double SumOverLocations(Func<string, double> rate)
    {
        double sum = 0;
        foreach (string locationId in Setting?.Locations ?? [])
            sum += rate(locationId);
        return sum;
    }
}
