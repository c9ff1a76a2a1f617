/*
 * Prepares the screens of a timed event, using the beach event throughout. RunningBeachEvent keeps
 * the event from being over, and StandAtBeachEvent also travels there, for screens that depend on
 * the current location.
 */
namespace Greenstack.Tests;

public sealed partial class EveryScreenTests
{
    private static ScreenNotes EventsScreens => new()
    {
        [nameof(PopupEventBegin)] = _ => PopupController.Required.Get<PopupEventBegin>().ShowForEvent(RunningBeachEvent()),
        [nameof(PopupEventEnd)] = game =>
            PopupController.Required.Get<PopupEventEnd>()
                .ShowForEvent(game.State.FindOrCreateEventState(RunningBeachEvent().Key)),
        [nameof(PopupEventOffer)] = game =>
            PopupEventOffer.ShowFor(StandAtBeachEvent(game).FindOffer("beach-pack"), EventOfferSources.Hud),
        [nameof(PopupEventStore)] = game =>
        {
            // The store must be opened after the journey, as it is the location that turns this
            // same call into the event's store.
            StandAtBeachEvent(game);
            StoreDoor.Open(PopupStoreGoToSelection.DailyPromotion);
        },
        [nameof(PopupEventRewards)] = _ => PopupEventRewards.ShowFor(RunningBeachEvent()),
        [nameof(PopupEventSeedWarning)] = _ => PopupController.Required.Get<PopupEventSeedWarning>().ShowSeedWarning(),
        [nameof(PopupEventStrainSelect)] = _ =>
        {
            PopupEventStrainSelect packing = PopupController.Required.Get<PopupEventStrainSelect>();
            packing.ShowEventStrainSelect(RunningBeachEvent());
            // Needs the list filled by the call above, with at least one card in it.
            packing.ChooseCard(packing.EventStrainList.currentDisplayItems[0]);
        },
    };

    private static EventState StandAtBeachEvent(TestGame game)
    {
        TravelManager.Instance.finishTravelTo(RunningBeachEvent().Key);
        // Travelling first makes the current location the event, so its id finds the event's
        // state.
        return game.State.FindOrCreateEventState(game.State.CurrentLocationId);
    }

    private static EventSetting RunningBeachEvent()
    {
        EventSetting beach = GameSettingsManager.Instance.FindEvent("event-beach")!;
        // Counted from the present at each call, so the event has 250,000 seconds left, nearly 70
        // hours, whenever a screen opens.
        beach.EndTimestamp = TimeManager.Time + 250_000;
        beach.MaxSeeds = 20;
        return beach;
    }
}
