/*
 * Brings an event's next stage within reach by moving the server clock or changing the player's
 * records. Both skips choose a timestamp from the design rows and pass it to SkipTo, the only
 * place that shifts the clock. The spare buttons need no flag, because the named row under
 * GameplayControls is itself the record of being shown.
 */
namespace Greenstack.Game;

/// <summary>Shortcuts through the days of an event, for developers.</summary>
public static class EventCheats
{
    private const string SpareButtonsName = "Spare event buttons";

    /// <summary>The server's clock is moved to this many seconds before the moment, so that you can watch it come.</summary>
    private const long Lead = 8;

    private static EventManager Events => EventManager.Instance;

    /// <summary>Events are for players with two shops.</summary>
    public static void UnlockSecondShop()
    {
        if (LiveState.Required.FindOrCreateLocationState("2") is { IsUnlocked: false } second)
            second.Unlock();
    }

    public static void SkipToNextStart()
    {
        EventSetting[] all = GameSettingsManager.Instance.Settings.Events;
        // With no event ahead, MinBy yields null and SkipTo does nothing.
        SkipTo(all.Where(row => row.TimeUntilStart > 0).MinBy(row => row.StartTimestamp)?.StartTimestamp);
    }

    public static void SkipToEnd() => SkipTo((Events.ActivePlayerEvent?.EventSetting ?? Events.FirstOpenEvent)?.EndTimestamp);

    public static void ClearNextGoal()
    {
        if (Events.CurrentLocationEventState is not { } here
            || here.RewardGoalState.Find(goal => !goal.HasHitTargetValue) is not { } next)
            return;
        // A cash goal is reached by paying the shortfall, rounded up so that a fraction can't
        // leave it short: target 100 with 40.5 earned pays 60. Other kinds have no sum to pay, so
        // their flag is set directly.
        if (next.GoalType == EventObjectiveGoalTypes.Cash)
            here.CountryState.AddCash(Math.Ceiling(next.TargetValue - next.CurrentValue));
        else
            next.HasHitTargetValue = true;
    }

    /// <summary>Shows or removes the event widgets that have no place in the play screen.</summary>
    public static void ToggleSpareButtons()
    {
        HUDController hud = HUDController.Required;
        if (hud.GameplayControls.FindNamed(SpareButtonsName) is { } shown)
        {
            shown.Destroy();
            return;
        }

        EventActiveHUD handlers = hud.Offers.Find<EventActiveHUD>()!;
        hud.GameplayControls.AddChild(new Row { Name = SpareButtonsName, Gap = 6 }.At(90, 190).Holding(
            Button("hud/icon-event", "Go", handlers.OnClickGoToEvent),
            Button("ui/sym-home", "Return", handlers.OnClickReturnFromEvent),
            Button("hud/icon-map", "Map", static _ => { }).With(new ButtonExitEvent()),
            new Row { Gap = 6 }.With(new EventOfferHUDList())));
    }

    private static EventIcon Button(string sprite, string word, Action<EventIcon> action)
    {
        var button = new EventIcon { TimerText = word };
        button.Init(SpriteCatalog.Current.Get(sprite), action);
        return button;
    }

    private static void SkipTo(long? moment)
    {
        // A null moment makes the whole sum null, which fails the pattern, as does a result of
        // zero or less, so the clock only moves forward. For moment 1000 at time 900 it moves 92
        // seconds; at time 995 it stays.
        if (moment - Lead - TimeManager.Time is > 0 and long seconds)
            Switchboard.Current.MoveServerClock(TimeSpan.FromSeconds(seconds));
    }
}
