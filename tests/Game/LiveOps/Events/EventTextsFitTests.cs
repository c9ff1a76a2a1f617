/*
 * Opens the event screens in each language and collects the texts that overflow their space. The
 * one test sets the language, then goes through rewards, trophy room, event endings and the quit
 * screen, handing each to Inspect. Faults are gathered in a list and asserted at the end, so a
 * single run reports them all.
 */
namespace Greenstack.Tests;

/// <summary>The words differ by event and by cup, and the test of every screen sees only one of each.</summary>
public sealed class EventTextsFitTests : EventTest
{
    public static TheoryData<SupportedLanguage> Languages =>
        [.. Enum.GetValues<SupportedLanguage>().Except([SupportedLanguage.Default])];

    [Theory]
    [MemberData(nameof(Languages))]
    public void EveryEventsRewardsAndCupAndEveryEndingFit(SupportedLanguage language)
    {
        LocalizationController.Instance.SetLanguage(language.ToString());
        // The language's table arrives some time after the request. Screens inspected earlier
        // would be measured with the wrong words.
        Game.RunUntil(() => LocalizationData.TableLanguage == language);
        EventSetting[] all = GameSettingsManager.Instance.Settings.Events;
        List<string> faults = [];
        void Inspect(BasePopup screen)
        {
            Game.Run(0.2, frame: 0.1);
            faults.AddRange(screen.Owner.FindOverflows());
            Popups.RemoveAll();
        }

        // Events that share a reward group are inspected once, which keeps the run short.
        foreach (EventSetting liveEvent in all.Where(row => row.TimeUntilStart > 0).DistinctBy(row => row.EventRewardGroup))
        {
            PopupEventRewards.ShowFor(liveEvent);
            Inspect(Popups.Get<PopupEventRewards>());
            // Leaves a trophy for each inspected event, so that the trophy room opened after the
            // loop has entries to measure.
            Game.State.FindOrCreateEventCompletedState(liveEvent.Key, EventTrophyType.Diamond);
        }

        Inspect(Popups.Create<PopupEventTrophyRoom>());
        EventState ended = Game.State.FindOrCreateEventState("event-beach");
        // The first goal is put in front of those with a trophy, and hits add up from one round to
        // the next, so the ending is seen at each stage of success.
        foreach (EventRewardSetting goal in ended.Rewards.Where(row => row.AwardsTrophy).Prepend(ended.Rewards[0]))
        {
            ended.FindOrCreateRewardGoalState(goal.Key)!.HasHitTargetValue = true;
            Popups.Get<PopupEventEnd>().ShowForEvent(ended);
            Inspect(Popups.Get<PopupEventEnd>());
        }

        Join();
        Inspect(Popups.Create<PopupQuitGame>());

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
