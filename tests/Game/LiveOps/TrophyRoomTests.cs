/*
 * Checks the trophy room and the map's event island in a booted game. FillAndOpen replaces the
 * design's events, gives three of them a record and opens the trophy room, whose texts the first
 * two tests then read. The third test moves the first configured event into the near future
 * instead. xUnit makes a new instance for each test, so none of them sees another's game.
 */
namespace Greenstack.Tests;

public sealed class TrophyRoomTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    public void Dispose() => game.Dispose();

    /// <summary>Four events that have ended, three of them with a record, and one that still runs.</summary>
    internal static void FillAndOpen(TestGame game)
    {
        game.State.InstallTimestamp = TimeManager.Time - 100;
        GameSettingsManager.Instance.Settings.Events =
        [
            .. ((string[])["gold", "diamond", "none", "skipped", "running"]).Select(name => new EventSetting
            {
                Key = $"event-{name}",
                Name = name,
                StartTimestamp = TimeManager.Time - 50,
                EndTimestamp = TimeManager.Time + (name == "running" ? 5000 : -1),
            }),
        ];
        // The list was replaced directly in the settings, so answers cached from the old events
        // must go before the next lookup.
        GameSettingsManager.Instance.ClearCache();
        game.State.FindOrCreateEventCompletedState("event-gold", EventTrophyType.Gold);
        game.State.FindOrCreateEventCompletedState("event-diamond", EventTrophyType.Diamond);
        game.State.FindOrCreateEventCompletedState("event-none", EventTrophyType.None);
        PopupMapEventIsland.OnTrophyClicked();
    }

    [Fact]
    public void EveryCupIsShownAndEndedEventsWithoutOneAreMarked()
    {
        FillAndOpen(game);

        // The order counts too. "none" has a record without a trophy and "skipped" has no record,
        // yet both appear under their event's name, while "running" must be absent.
        Assert.Equal(
            ["Gold Cup", "Diamond Cup", "Event Cup", "none", "skipped"],
            PopupController.Required.Owner.FindAllBelow<TrophyInfoComponent>().Select(trophy => trophy.TrophyTitle.text));
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void ACupKeepsItsEventsNameWhenTheDesignDataForgetsTheEvent()
    {
        FillAndOpen(game);
        EventManager.Instance.CleanupEventStateData();
        GameSettingsManager.Instance.Settings.Events = [];
        GameSettingsManager.Instance.ClearCache();
        game.Restart().FinishBoot();

        PopupMapEventIsland.OnTrophyClicked();

        // The design data no longer has this name, so it must come from the save. The key
        // "event-gold" wouldn't do, as a whole text has to match.
        Assert.Contains("gold", PopupController.Required.Owner.Texts());
    }

    [Fact]
    public void TheIslandCountsDownToTheNextEventAndOpensItOverTheMap()
    {
        game.State.Unlocked("2");
        EventSetting party = GameSettingsManager.Instance.Settings.Events[0];
        party.StartTimestamp = TimeManager.Time + 1800;
        party.EndTimestamp = party.StartTimestamp + 7200;
        PopupMap map = PopupController.Required.Create<PopupMap>();
        game.Run(0.5);
        PopupMapEventIsland island = map.Owner.FindBelow<PopupMapEventIsland>()!;

        Assert.Contains(party.Title, island.Texts());
        // The start is 1800 seconds away, so after half a second the clock shows 30:00 or 29:5x.
        Assert.Contains(island.Texts(),
            text => text.StartsWith("Starts In 30:", StringComparison.Ordinal) || text.Contains("29:5"));

        map.ScrollRect.ScrollTo(island);
        game.World.Tap("EventIsland");
        Assert.True(map.IsVisible && PopupController.Required.IsVisible(nameof(PopupEventBegin)));
    }
}
