namespace Greenstack.Game;

/// <summary>A slot of the goals list or of a tournament.</summary>
public sealed class GoalSlotState : BaseNonComponent, ISlotState
{
    /// <summary>0 is the advisor's slot; all others count from 1.</summary>
    [JsonKey("idx")] public int Index { get; set; }

    /// <summary>The kind of goal that was last skipped here. The next draw avoids it.</summary>
    [JsonKey("pgt")] public string? PreviousGoalType;

    [JsonKey("gs")] public GoalState? GoalState;
    [JsonKey("hssa")] public bool HasSeen;
    [JsonKey("hc")] public bool HasClaimed;
    [JsonKey("itg")] public bool IsTournamentGoalSlot;

    private const double TournamentCooldownWithoutRow = 3600;

    public bool IsAdvisorSlot => Index == 0;

    public bool IsAssigned => GoalState is not null;

    public bool IsReadyToClaim => GoalState is { Progress: >= 1 };

    public string CooldownTimerId => field ??= $"{(IsTournamentGoalSlot ? "TournGoalCooldown_" : "GoalSlotCooldown_")}{Index}";

    public double GoalSlotCooldownTime => IsTournamentGoalSlot
        ? GameState.ActiveTournamentState?.TournamentSetting?.SlotCooldownTime ?? TournamentCooldownWithoutRow
        : DefaultSettings.GoalSlotCooldown;

    public double CooldownTimeLeft => IsAdvisorSlot ? 0 : TimerManager.GetTimeLeft(CooldownTimerId);

    public bool IsCooldownActive => CooldownTimeLeft > 0;

    /// <summary>Takes the next goal for this kind of slot. If there is none, the slot keeps what it has.</summary>
    public GoalState? AssignRandomGoal(IGoalManager manager)
    {
        if (ChooseRow(manager) is not { } row)
            return GoalState;

        GoalState = GoalState.CreateForSetting(row);
        HasSeen = false;
        if (manager.Verbose)
            Log.Info($"Goal slot {Index} drew {row.GoalId}");
        return GoalState;
    }

    /// <summary>Clears a complete goal from the slot. It pays nothing: see <see cref="MainGameGoalManager.ClaimGoal"/>.</summary>
    public void Claim()
    {
        if (!IsReadyToClaim)
            return;
        GoalState = null;
        StartCooldown();
    }

    public void StartCooldown()
    {
        if (!IsAdvisorSlot && GoalSlotCooldownTime > 0)
            TimerManager.SetTimeLeft(CooldownTimerId, GoalSlotCooldownTime);
    }

    public void MarkAsSeen() => HasSeen = true;

    /// <summary>Asked every second while a country has nothing left to advise, so it creates no garbage.</summary>
    private static GoalSetting? NextAdvisorRow(IGoalManager manager)
    {
        GoalSetting? next = null;
        foreach (GoalSetting row in manager.AllGoalSettings)
        {
            if (row.IsAdvisorGoal && row.Country == GameState.CurrentCountryId && (next is null || row.Weight < next.Weight)
                && !GameState.CompletedAdvisorGoals.Contains(row.GoalId) && manager.CanOffer(row))
                next = row;
        }

        return next;
    }

    private GoalSetting? ChooseRow(IGoalManager manager)
    {
        if (IsAdvisorSlot)
            return NextAdvisorRow(manager);
        return IsTournamentGoalSlot
            ? manager.AllGoalSettings.ElementAtOrDefault(Index - 1)
            : manager.GetRandomUnassignedGoal(PreviousGoalType, GoalSetting.AdvisorCategory);
    }
}
