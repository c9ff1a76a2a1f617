namespace Greenstack.Game;

/// <summary>
/// Pays a returning player what the country earned meanwhile. The money is never held in memory alone: it waits as the
/// locations' uncollected cash, which is saved, so quitting before the welcome-back screen loses nothing.
/// </summary>
public sealed class IdleIncomeManager : BaseGameManager<IdleIncomeManager>
{
    /// <summary>The absence that the player has not yet been welcomed back from.</summary>
    private Timestep? pending;

    public bool IsCoroutineActive => pending is not null;

    public bool isAbleToShowIdleIncome =>
        PopupController.Instance is { IsSomethingBeingShown: false } && !TimeManager.IsSyncing;

    public void OnTimeSync(Timestep delta)
    {
        if (delta.Seconds < DefaultSettings.IdleProfitPopupMinTimeAway || delta.Income <= 0)
            return;
        LocationState.UncollectedCash += delta.UnpaidIncome;
        pending = delta;
    }

    /// <summary>Moves all cash that waits at the current country's locations into its balance, and tells how much.</summary>
    public double CollectCountryIncome()
    {
        double collected = 0;
        string countryId = GameState.CurrentCountryId;
        foreach (GrowLocationState location in GameState.AllGrowLocationsState.Values)
        {
            if (!location.IsUnlocked || location.CountryId != countryId)
                continue;
            collected += location.UncollectedCash;
            location.UncollectedCash = 0;
            location.LastVisitTs = TimeManager.Time;
        }

        CountryState.AddCash(collected);
        GameStateManager.SaveManager.RequestSave();
        return collected;
    }

    public override void OnBootupCompleted()
    {
        // The last run ended before its welcome; nothing else collects from the place where the player stands.
        if (pending is null && LocationState.UncollectedCash > 0)
            CollectCountryIncome();
    }

    public override void OnBootupStarted() => GameStateManager.OnTimeSync += OnTimeSync;

    protected override void OnUpdate()
    {
        if (pending is null || !isAbleToShowIdleIncome)
            return;
        Timestep away = pending;
        pending = null;
        Welcome(away);
    }

    private void Welcome(Timestep away)
    {
        AnalyticsManager.Send("return_from_idle", new()
        {
            ["time_away"] = away.Seconds,
            ["location"] = GameState.CurrentLocationId,
            ["profit_per_second"] = away.Income / away.Seconds,
            ["country_pps"] = CountryState.ProfitPerSecond,
            ["country_cash_balance"] = CountryState.Cash,
            ["country_cash_balance_formatted"] = CountryState.Cash.Readable(),
        });
        double income = CollectCountryIncome();
        PopupController.Required.Create<PopupIdleIncome>().ShowIncome(away.Seconds, income);
    }
}
