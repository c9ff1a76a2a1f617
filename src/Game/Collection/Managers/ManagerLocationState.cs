namespace Greenstack.Game;

/// <summary>
/// A manager's slot at one location. It holds the ability, which runs, cools down and is then ready again. Both phases are
/// countdown timers, so they continue while the game is closed.
/// </summary>
public sealed class ManagerLocationState(string locationId, int managerId, string managerKey) : BaseNonComponent
{
    public string LocationId = locationId;

    /// <summary>The slot's number at its location, from 1. Rooms refer to their manager by it.</summary>
    public int ManagerId = managerId;

    public string ManagerKey = managerKey;

    /// <summary>The hiring price was paid at this location.</summary>
    public bool HasPurchased;

    /// <summary>VIP customers still to come while the ability runs.</summary>
    public int CountValue;

    private string? mActiveTimerId;
    private string? mCooldownTimerId;

    public ManagerSetting? Setting
    {
        get
        {
            ManagerSetting? setting = GameSettingsManager.FindManager(ManagerKey);
            if (setting is null)
                Log.Warning("Unable to find setting for Manager: " + ManagerKey);
            return setting;
        }
    }

    public ManagerRoles Role => Setting?.Role ?? ManagerRoles.None;

    /// <summary>The manager's record at the slot's location, wherever the player is, since events have their own.</summary>
    public ManagerState ManagerState => GameState.FindOrCreateManagerState(ManagerKey, LocationId);

    public override GrowLocationState LocationState => GameState.FindOrCreateLocationState(LocationId);

    public bool IsUnlocked => GameState.FindManagerState(ManagerKey, LocationId) is { IsUnlocked: true };

    /// <summary>The first hire at this location costs cash, which hasn't been paid yet.</summary>
    public bool NeedsPurchase => !HasPurchased && Setting is { RequiresCashPurchase: true };

    /// <summary>The manager has worked before, and comes back free of charge.</summary>
    public bool IsOnStaff => !NeedsPurchase && ManagerState.ActivatedCount > 0;

    public double HiringCost => Setting?.CostAtLocation(LocationId) ?? 0;

    /// <summary>In gems.</summary>
    public int CooldownSkipCost => TimerManager.GemCostToSkip(CooldownTimeLeft);

    public string ActiveTimerId => mActiveTimerId ??= $"l{LocationId}.mgr_{ManagerId}_act";

    public string CooldownTimerId => mCooldownTimerId ??= $"l{LocationId}.mgr_{ManagerId}_cool";

    public double ActiveTimeLeft => Math.Max(0, TimerManager.GetTimeLeft(ActiveTimerId, 0));

    public double CooldownTimeLeft => Math.Max(0, TimerManager.GetTimeLeft(CooldownTimerId, 0));

    public bool IsBoostActive => ActiveTimeLeft > 0;

    public bool IsCooldownActive => CooldownTimeLeft > 0;

    public bool IsReady => !IsBoostActive && !IsCooldownActive;

    /// <summary>The share of the ability that is still left: 1 at its start, 0 at its end.</summary>
    public float ActivePercentCompleted => IsBoostActive ? (float)(ActiveTimeLeft / Duration) : 0;

    /// <summary>The share of the cooldown that has passed.</summary>
    public float CooldownPercentFilled => IsCooldownActive ? (float)(1 - CooldownTimeLeft / Cooldown) : 1;

    public int Duration => ManagerState.Duration;

    public int Cooldown => ManagerState.Cooldown;

    public int NextDuration => ManagerState.NextDuration;

    public int NextCooldown => ManagerState.NextCooldown;

    public Booster? Boost => ManagerState.Boost;

    public Booster? Boost2 => ManagerState.Boost2;

    public Booster? NextBoost => ManagerState.NextBoost;

    public Booster? NextBoost2 => ManagerState.NextBoost2;

    public Booster[] AllBoosts => ManagerState.AllBoosts;

    /// <summary>
    /// Pays the hiring price, which also unlocks the manager. With too little cash it returns false, and nothing changes.
    /// </summary>
    public bool TryPurchase(string eventName = "manager_cash_purchase")
    {
        if (HasPurchased || !LocationState.DeductCash(HiringCost))
            return false;

        TakeOn();
        SoundManager.Play("Manager-Hired");
        Report(eventName);
        return true;
    }

    /// <summary>
    /// Ends the rest for the gems that the player was quoted. False if there is no rest, or there are too few gems.
    /// </summary>
    public bool TrySkipCooldown(int gems)
    {
        if (!IsCooldownActive || !GameState.DeductGems(gems, $"Manager-Skip-Cooldown-{ManagerKey}", "TimeSkipManagerCooldown"))
            return false;

        ResetCooldown();
        return true;
    }

    /// <summary>
    /// Starts the ability unless it is already running. It starts even during a cooldown, so the caller must check that.
    /// </summary>
    public void ActivateBoost()
    {
        if (IsBoostActive)
            return;

        TimerManager.RemoveTimer(CooldownTimerId);
        TimerManager.SetTimeLeft(ActiveTimerId, Duration);
        SoundManager.Play("PowerupActivated");
        ManagerState.ActivatedCount++;
        foreach (Booster booster in AllBoosts)
        {
            if (booster.BoosterType == BoosterTypes.VIPCustomers)
                CountValue = booster.RoundedEffect;
        }

        GameStateManager.SaveManager.RequestSave();
        GameEvents.Trigger_ManagerAbilityStarted(this);
        GameEvents.Trigger_ManagerActivated(this);
    }

    /// <summary>Ends the ability at once and starts a full cooldown.</summary>
    public void StartCooldown() => EndAbility(Cooldown);

    /// <summary>Makes the slot ready, whatever phase it is in.</summary>
    public void ResetCooldown()
    {
        TimerManager.RemoveTimer(ActiveTimerId);
        TimerManager.SetTimeLeft(CooldownTimerId, 0);
        GameStateQuery.ClearPPSCache();
    }

    internal void TakeOn()
    {
        HasPurchased = true;
        ManagerState.Level = Math.Max(1, ManagerState.Level);
    }

    internal void Report(string eventName) =>
        AnalyticsManager.Send(eventName, new() { ["manager"] = ManagerKey, ["location"] = LocationId });

    /// <summary>Moves on when a phase's timer has run out. The time that has passed since then shortens the cooldown.</summary>
    internal void AdvancePhase()
    {
        if (TimerManager.HasFinished(ActiveTimerId, false))
            EndAbility(Cooldown - Math.Abs(TimerManager.GetTimeLeft(ActiveTimerId, 0)));
        else if (TimerManager.HasFinished(CooldownTimerId, false))
            RemoveTimers();
    }

    internal void RemoveTimers()
    {
        TimerManager.RemoveTimer(ActiveTimerId);
        TimerManager.RemoveTimer(CooldownTimerId);
    }

    // The timers change first, since listeners that ask for rates or worker counts must find that the ability is over.
    private void EndAbility(double cooldown)
    {
        TimerManager.RemoveTimer(ActiveTimerId);
        TimerManager.SetTimeLeft(CooldownTimerId, cooldown);

        // A dispensary's manager leaves the room; those of the other rooms stay there to rest.
        if (LocationState.Dispensary.Manager == this)
            LocationState.Dispensary.UnassignManager();
        GameEvents.Trigger_ManagerDeactivated(this);
    }
}
