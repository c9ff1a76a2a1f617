namespace Greenstack.Tests;

/// <summary>Base of tests of events: a player with two shops, in a game whose content server follows its calendar.</summary>
public abstract class EventTest : IDisposable
{
    /// <param name="teachesEvents">The main tutorial is over either way.</param>
    protected EventTest(bool teachesEvents = false)
    {
        Game = new TestGame(new AppSettings { SkipTutorial = !teachesEvents });
        Game.Services.ContentServer.FollowsCalendar = true;
        Game.RunUntil(() => LiveState.OrNull is not null);
        Game.State.CompleteMainTutorial();
        Game.FinishBoot();

        // Tournaments are announced to the same players, and would open their own screens.
        Game.State.IsTournamentBanned = true;
        Game.State.FindOrCreateLocationState("2").IsUnlocked = true;
        GameStateQuery.Instance.ClearAllCaches();
    }

    protected static EventManager Events => EventManager.Instance;

    protected static PopupController Popups => PopupController.Required;

    protected TestGame Game { get; }

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Moves on to the first minute of the next event of that kind, and closes what opens by itself.</summary>
    protected EventSetting WaitFor(string eventType, string goalType = EventGoalTypes.Cash)
    {
        string key = GameSettingsManager.Instance.Settings.Events
            .First(row => row.TimeUntilStart > 0 && row.EventType == eventType && row.GoalType == goalType).Key;
        Game.StayAway(TimeSpan.FromSeconds(GameSettingsManager.Instance.FindEvent(key)!.TimeUntilStart + 10));
        CloseScreens();
        return GameSettingsManager.Instance.FindEvent(key)!;
    }

    protected EventState Join(string goalType = EventGoalTypes.Cash)
    {
        string key = WaitFor(EventTypes.AssignedStrains, goalType).Key;
        Events.StartAssignedStrainsEvent(key);
        ArriveAt(key);
        CloseScreens();
        return Game.State.FindEventState(key)!;
    }

    protected void ArriveAt(string locationId)
    {
        Game.RunUntil(() => Game.State.CurrentLocationId == locationId && !Popups.IsVisible(nameof(PopupLocationLoading)));
        Game.Run(0.6, frame: 0.1);
    }

    /// <summary>Screens that open by themselves come one after the other.</summary>
    protected void CloseScreens()
    {
        for (int round = 0; round < 4; round++)
        {
            Game.Run(0.4, frame: 0.1);
            Popups.HideAll();
        }

        Game.Run(0.4, frame: 0.1);
    }

    protected T WaitForScreen<T>()
        where T : BasePopup
    {
        Game.RunUntil(() => Popups.Find<T>() is { IsVisible: true }, frame: 0.1);
        Game.Run(0.5, frame: 0.1);
        return Popups.Find<T>()!;
    }

    /// <summary>Earns just enough to clear this many cash goals.</summary>
    protected void EarnGoals(EventState record, int count)
    {
        record.CountryState.AddCash(record.Rewards[count - 1].GoalTargetDouble);
        Game.Run(0.2, frame: 0.1);
    }
}
