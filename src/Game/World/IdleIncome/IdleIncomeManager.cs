namespace Greenstack.Game;

/// <summary>
/// Pays a returning player what the country earned meanwhile, as soon as the time away is known. The country remembers the
/// absence, in the save too, until the player has left the welcome-back screen. That screen waits until no other is open and the
/// player is in the country.
/// </summary>
public sealed class IdleIncomeManager : BaseGameManager<IdleIncomeManager>
{
    /// <summary>The factor that a video puts on the income of an absence, or on the cash that waits at the shops.</summary>
    public const int AdMultiplier = 2;

    /// <summary>The player hasn't been welcomed back yet.</summary>
    public bool IsCoroutineActive => GameStateOrNull?.CurrentCountryState.UntoldAbsence is not null;

    public bool isAbleToShowIdleIncome => QuietMoment.IsShopInView;

    /// <summary>The tutorial is about to set the balance, which would wipe out any bonus bought before.</summary>
    private static bool IsCashStillToBeSet => GameState.TutorialStepNumber <= (int)BaseGameTutorialStepId.UpgradeTable;

    /// <summary>
    /// The welcome-back screen has to wait until the player has closed another, and the top bar shouldn't wait with it.
    /// </summary>
    private static bool IsHeldUp =>
        PopupController.Instance is { IsSomethingBeingShown: true } && PopupController.Visible<PopupIdleIncome>() is null
        && !TravelManager.Instance.IsTraveling;

    public void OnTimeSync(Timestep delta)
    {
        // The catch-up at the start covers time that was played, when the shop on the screen sold its own goods.
        if (delta.Reason == TimestepReason.Bootup)
            return;
        if (delta.Seconds < DefaultSettings.IdleProfitPopupMinTimeAway || delta.Income <= 0 || IsCashStillToBeSet)
        {
            LocationState.AddCash(delta.UnpaidIncome);
            return;
        }

        LocationState.UncollectedCash += delta.UnpaidIncome;
        PayTimeAway(delta);
    }

    /// <summary>Pays all that waits in the country, and keeps the absence and its income for the welcome.</summary>
    public void PayTimeAway(Timestep away)
    {
        CountryState country = CountryState;
        AnalyticsManager.Send("return_from_idle", new()
        {
            ["time_away"] = away.Seconds,
            ["location"] = GameState.CurrentLocationId,
            ["profit_per_second"] = away.Income / away.Seconds,
            ["country_pps"] = country.ProfitPerSecond,
            ["country_cash_balance"] = country.Cash,
            ["country_cash_balance_formatted"] = country.Cash.Readable(),
        });

        // The welcome flies it to the top bar.
        CollectCountryIncome(country, silent: true);
        Timestep untold = country.UntoldAbsence ??= new Timestep { Reason = away.Reason };
        untold.Seconds += away.Seconds;
        untold.Income += away.Income;
    }

    /// <summary>The player has seen an absence and no longer wants to multiply its income. Another may have come since.</summary>
    public void EndWelcome(CountryState country, Timestep told)
    {
        if (country.UntoldAbsence is not { } untold)
            return;
        untold.Seconds -= told.Seconds;
        untold.Income -= told.Income;
        if (untold.Seconds <= 0)
            country.UntoldAbsence = null;
        GameStateManager.SaveManager.RequestSave();
    }

    /// <summary>Pays the difference between the multiplied income and the plain one, which has already been paid.</summary>
    public void PayBonus(CountryState country, double income, double factor)
    {
        country.AddCash(income * (factor - 1), silent: true);
        GameStateManager.SaveManager.RequestSave();
    }

    /// <summary>Multiplies the income of an absence for gems; false if the player has too few.</summary>
    public bool TryBuyBonus(CountryState country, double income)
    {
        if (!GameState.DeductGems(DefaultSettings.IdleIncomeGemCost, "Idle-Income-Multiplier", "Idle_Income"))
            return false;
        PayBonus(country, income, DefaultSettings.IdleIncomeGemMultiplier);
        return true;
    }

    /// <summary>Pays the cash that waits at a country's locations, multiplied by a video.</summary>
    /// <param name="promised">
    /// What was waiting when the player chose the video. If an absence came in between, that sum has already been paid.
    /// </param>
    public void CollectMultiplied(CountryState country, double promised)
    {
        double waiting = CollectCountryIncome(country);
        country.AddCash(Math.Max(waiting, promised) * (AdMultiplier - 1));
    }

    /// <summary>Moves all cash that waits at a country's locations into its balance, and returns the sum.</summary>
    public double CollectCountryIncome(CountryState country, bool silent = false)
    {
        double collected = 0;
        foreach (GrowLocationState location in GameStateQuery.GetLocationsUnlockedByCountry(country.CountryId))
        {
            collected += location.UncollectedCash;
            location.UncollectedCash = 0;
            location.LastVisitTs = TimeManager.Time;
        }

        country.AddCash(collected, silent);
        GameStateManager.SaveManager.RequestSave();
        return collected;
    }

    public override void OnBootupStarted() => GameStateManager.OnTimeSync += OnTimeSync;

    protected override void OnUpdate()
    {
        if (GameStateOrNull?.CurrentCountryState is not { UntoldAbsence: { } away } country)
            return;
        if (isAbleToShowIdleIncome)
            PopupController.Required.Create<PopupIdleIncome>().ShowForTimestep(away);
        else if (country.HasCashInFlight && IsHeldUp)
            country.UpdateCash();
    }
}
