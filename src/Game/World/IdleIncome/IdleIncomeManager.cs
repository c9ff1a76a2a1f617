namespace Greenstack.Game;

/// <summary>
/// Pays a returning player what the country earned meanwhile. The money is never held in memory alone: it waits as the
/// locations' uncollected cash, which is saved, so quitting before the welcome-back screen loses nothing.
/// </summary>
public sealed class IdleIncomeManager : BaseGameManager<IdleIncomeManager>
{
    /// <summary>What a video multiplies the income of an absence by.</summary>
    public const int AdMultiplier = 2;

    /// <summary>The absence that the player has not yet been welcomed back from.</summary>
    private Timestep? pending;

    public bool IsCoroutineActive => pending is not null;

    public bool isAbleToShowIdleIncome =>
        PopupController.Instance is { IsSomethingBeingShown: false } && !TimeManager.IsSyncing && QuietMoment.IsHandAtRest;

    public void OnTimeSync(Timestep delta)
    {
        if (delta.Seconds < DefaultSettings.IdleProfitPopupMinTimeAway || delta.Income <= 0)
            return;
        LocationState.UncollectedCash += delta.UnpaidIncome;
        pending = delta;
    }

    /// <summary>Pays for time away now, on the welcome-back screen where there are screens.</summary>
    public void Welcome(Timestep away)
    {
        if (PopupController is { } popups)
            popups.Create<PopupIdleIncome>().ShowForTimestep(away);
        else
            PayTimeAway(away);
    }

    /// <summary>
    /// Pays for time away, and tells how much: the step's income, which waits at the locations, and all else that does.
    /// The balance on the HUD is left for the show to update.
    /// </summary>
    public double PayTimeAway(Timestep away)
    {
        double cashBefore = CountryState.Cash;
        double income = CollectCountryIncome(silent: true);
        AnalyticsManager.Send("return_from_idle", new()
        {
            ["time_away"] = away.Seconds,
            ["location"] = GameState.CurrentLocationId,
            ["profit_per_second"] = (away.Income > 0 ? away.Income : income) / Math.Max(1, away.Seconds),
            ["country_pps"] = CountryState.ProfitPerSecond,
            ["country_cash_balance"] = cashBefore,
            ["country_cash_balance_formatted"] = cashBefore.Readable(),
        });
        return income;
    }

    /// <summary>Pays what a video or gems add to that, and with it what the locations have earned since.</summary>
    public void PayBonus(CountryState country, double bonus)
    {
        country.AddCash(bonus, silent: true);
        CollectCountryIncome(silent: true);
    }

    /// <summary>Moves all cash that waits at the current country's locations into its balance, and tells how much.</summary>
    public double CollectCountryIncome(bool silent = false)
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

        CountryState.AddCash(collected, silent);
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
}
