namespace Greenstack.Game;

/// <summary>
/// Pays a returning player what the country earned meanwhile as soon as the time away is known. The country remembers the
/// absence, in the save too, until the welcome-back screen has told of it: that waits until no other screen is up and the
/// player is in the country.
/// </summary>
public sealed class IdleIncomeManager : BaseGameManager<IdleIncomeManager>
{
    /// <summary>What a video multiplies the income of an absence by, and the cash that waits at the shops.</summary>
    public const int AdMultiplier = 2;

    /// <summary>The player is still to be welcomed back.</summary>
    public bool IsCoroutineActive => GameStateOrNull?.CurrentCountryState.UntoldAbsence is not null;

    public bool isAbleToShowIdleIncome =>
        PopupController.Instance is { IsSomethingBeingShown: false }
        && !TimeManager.IsSyncing
        && !TravelManager.Instance.IsTraveling
        && QuietMoment.IsPlayerWatching;

    /// <summary>The tutorial is about to set the balance, and bonuses bought before would be gone.</summary>
    private static bool IsCashStillToBeSet => GameState.TutorialStepNumber <= (int)BaseGameTutorialStepId.UpgradeTable;

    public void OnTimeSync(Timestep delta)
    {
        // The boot's catch-up stands for time that was played, in which the shop on the screen sold its goods.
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

        // The welcome flies it to the top bar. Where another screen holds that up, the player sees at once what there is.
        bool isWelcomeNext = TravelManager.Instance.IsTraveling || PopupController is not { IsSomethingBeingShown: true };
        CollectCountryIncome(silent: isWelcomeNext);
        Timestep untold = country.UntoldAbsence ??= new Timestep { Reason = away.Reason };
        untold.Seconds += away.Seconds;
        untold.Income += away.Income;
    }

    /// <summary>The absence that the player is to be told of now. It is handed out once.</summary>
    public Timestep? TakeUntoldAbsence()
    {
        Timestep? away = CountryState.UntoldAbsence;
        CountryState.UntoldAbsence = null;
        GameStateManager.SaveManager.RequestSave();
        return away;
    }

    /// <summary>Pays what a multiplied income has over the plain one, which is paid already.</summary>
    public void PayBonus(CountryState country, double income, double factor)
    {
        country.AddCash(income * (factor - 1), silent: true);
        GameStateManager.SaveManager.RequestSave();
    }

    /// <summary>Multiplies the income of an absence for gems; false if they are short.</summary>
    public bool TryBuyBonus(CountryState country, double income)
    {
        if (!GameState.DeductGems(DefaultSettings.IdleIncomeGemCost, "Idle-Income-Multiplier", "Idle_Income"))
            return false;
        PayBonus(country, income, DefaultSettings.IdleIncomeGemMultiplier);
        return true;
    }

    /// <summary>Pays the cash that waits at the locations, multiplied by a video.</summary>
    public void CollectMultiplied(List<GrowLocationState> locations)
    {
        foreach (GrowLocationState location in locations)
        {
            location.UncollectedCash *= AdMultiplier;
            location.CollectCash();
        }
    }

    /// <summary>Moves all cash that waits at the current country's locations into its balance.</summary>
    public void CollectCountryIncome(bool silent = false)
    {
        double collected = 0;
        foreach (GrowLocationState location in GameStateQuery.GetLocationsUnlockedByCountry(GameState.CurrentCountryId))
        {
            collected += location.UncollectedCash;
            location.UncollectedCash = 0;
            location.LastVisitTs = TimeManager.Time;
        }

        CountryState.AddCash(collected, silent);
        GameStateManager.SaveManager.RequestSave();
    }

    public override void OnBootupStarted() => GameStateManager.OnTimeSync += OnTimeSync;

    protected override void OnUpdate()
    {
        if (isAbleToShowIdleIncome && IsCoroutineActive && TakeUntoldAbsence() is { } away)
            PopupController.Required.Create<PopupIdleIncome>().ShowForTimestep(away);
    }
}
