/*
 * Turns an event's design rows into goal records and follows each record until it has been
 * announced. AddGoalListeners runs on arrival, at the start and after a configuration reload, the
 * last two by way of ScanForInvalidGoals; RemoveGoalListeners runs before the player leaves. In
 * between, OnUpdate clears the goals that have reached their targets and announces them. Clearing
 * and announcing are separate flags on the record, so an announcement can wait while the clearing
 * is already being saved.
 */
namespace Greenstack.Game;

/// <summary>
/// Gives players an event's goals when they arrive, watches the goals while they stay, and announces each once.
/// </summary>
public sealed class EventRewardGoalManager : BaseGameManager<EventRewardGoalManager>
{
    /// <summary>
    /// A new kind of goal needs an entry here. Without one GetProcessor returns null, and
    /// EventRewardGoalState.CreateForSetting then makes no record for the row.
    /// </summary>
    private static readonly Dictionary<string, Func<EventRewardGoalState, BaseEventRewardGoalProcessor>> Makers = new()
    {
        [EventObjectiveGoalTypes.Row] = static goal => new EventRewardRowProcessor(goal),
        [EventObjectiveGoalTypes.RowLevel] = static goal => new EventRewardRowLevelProcessor(goal),
        [EventObjectiveGoalTypes.Room] = static goal => new EventRewardRoomProcessor(goal),
        [EventObjectiveGoalTypes.Renovate] = static goal => new EventRewardRenovateProcessor(goal),
        [EventObjectiveGoalTypes.Cash] = static goal => new EventRewardCashProcessor(goal),
        [EventObjectiveGoalTypes.AllMax] = static goal => new EventRewardAllMaxProcessor(goal),
        [EventObjectiveGoalTypes.ManagerCount] = static goal => new EventRewardManagerCountProcessor(goal),
    };

    /// <summary>The kinds that a design row may name.</summary>
    public static IReadOnlyCollection<string> Kinds => Makers.Keys;

    /// <summary>
    /// False only postpones an announcement: the goal's HasAlertedWhenFinished stays unset, so
    /// OnUpdate tries again in the next frame.
    /// </summary>
    private static bool MayAnnounce =>
        !TimeManager.IsSyncing && PopupController is { IsPopupVisible: false } && ToastManager is not null;

    /// <summary>
    /// Makes a new processor at each call. A goal keeps its own in GoalProcessor, while IsOutdated
    /// makes another just to compare targets. An unknown kind is logged and gives null.
    /// </summary>
    public static BaseEventRewardGoalProcessor? GetProcessor(string goalType, EventRewardGoalState goal)
    {
        BaseEventRewardGoalProcessor? processor = Makers.GetValueOrDefault(goalType)?.Invoke(goal);
        if (processor is null)
            Log.Error($"EventRewardGoalManager::Unable to find RewardGoal Processor for type: {goalType}");
        return processor;
    }

    /// <summary>Creates the records of the goals at the current location, if it belongs to an event.</summary>
    public void AddGoalListeners()
    {
        if (EventManager.CurrentLocationEventState is not { } eventState)
            return;
        foreach (EventRewardSetting row in eventState.Rewards)
        {
            BaseEventRewardGoalProcessor? processor = eventState.FindOrCreateRewardGoalState(row.Key)?.GoalProcessor;
            // Removing first keeps repeated calls, such as a reload during a stay, from attaching
            // the same processor twice and counting things double.
            processor?.RemoveListeners();
            processor?.AddListeners();
        }
    }

    /// <summary>
    /// Finds the goals through the current location, so it has to run before that changes.
    /// </summary>
    public void RemoveGoalListeners() =>
        EventManager.CurrentLocationEventState?.RewardGoalState.ForEach(goal => goal.GoalProcessor?.RemoveListeners());

    /// <summary>Drops the goals that the design data has removed or changed, and adds those that are new.</summary>
    public void ScanForInvalidGoals()
    {
        // Design data that doesn't list the event can't tell which of its goals still exist.
        if (EventManager.ActivePlayerEvent is { EventSetting: not null } joined)
            joined.RewardGoalState.RemoveAll(goal => goal.RewardSetting is null || goal.IsOutdated);
        // Creates anew what was just removed. An open goal recorded with target 50 whose row now
        // asks for 80 is dropped above and comes back with 80, while a cleared one keeps its
        // record.
        AddGoalListeners();
    }

    public override void OnConfigReloaded() => ScanForInvalidGoals();

    protected override void OnStart()
    {
        Listen(GameEvents.OnLocationChanged, AddGoalListeners);
        Listen(GameEvents.OnBeforeLocationChange, RemoveGoalListeners);
        // The player may already be at an event when the game starts, with no change of location
        // to set up its goals.
        ScanForInvalidGoals();
    }

    protected override void OnUpdate()
    {
        if (EventManager.CurrentLocationEventState is not { } eventState)
            return;
        foreach (EventRewardGoalState goal in eventState.RewardGoalState)
        {
            // TryClear returns true only once for a goal, so a save isn't requested in every
            // frame. Clearing doesn't wait for popups or syncing.
            if (goal.TryClear())
                GameStateManager.SaveManager.RequestSave();
            if (goal is { HasHitTargetValue: true, HasAlertedWhenFinished: false } && MayAnnounce)
                Announce(eventState, goal);
        }
    }

    private static void Announce(EventState eventState, EventRewardGoalState goal)
    {
        // Set before anything else, so that a goal whose row is gone is passed over once instead
        // of being tried again in each frame.
        goal.HasAlertedWhenFinished = true;
        if (goal.RewardSetting is not { } reward)
            return;

        string text = LocalizationController.Format("event-goal-completed");
        if (eventState.EventSetting?.GoalType == EventGoalTypes.Objective)
            text += $" {goal.Description}";
        ToastManager?.CreateToast(reward.Rewards.FirstOrDefault()?.IconSprite, text);
        SoundManager.Play("Goal-Completed");
        DooberController?.DropTrophy(reward, default, null);
        DooberController?.DropEventStrain(reward, default, null);

        AnalyticsManager.Send("event_goal_completed", new(eventState.GetProgressStatsDictionary())
        {
            ["goal_id"] = goal.RewardKey,
            ["event_time_left"] = eventState.TimeRemaining,
            ["event_time_since_join"] = TimeManager.TimeSince(eventState.StartedTimestamp),
        });
    }
}
