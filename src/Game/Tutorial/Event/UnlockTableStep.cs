/*
 * Gives the player a boost once plot 2 is assigned, then leads to the event's store and points at
 * that boost. Play picks its stage from the screen on top; a purchased item screen or a tap in the
 * store advances the tutorial.
 */
namespace Greenstack.Game;

/// <summary>The second table earns the player a boost, which waits in the event's store.</summary>
public sealed class UnlockTableStep : TutorialBaseStep<EventTutorialController>
{
    private static readonly Line[] Lines = [new(Wendrick, Humor.Default, "event-tutorial-boost")];

    private static bool IsBoostAwarded
    {
        get => GameState.HasCompletedEventBoostTutorial;
        set => GameState.HasCompletedEventBoostTutorial = value;
    }

    private static string BoostKey => EventManager.CurrentLocationEventSetting?.TutorialBoostDropId ?? "";

    /// <summary>
    /// Clears the flag so that the tutorial's next run can award a boost again.
    /// </summary>
    public override void OnTutorialAdvanced() => IsBoostAwarded = false;

    protected override void Play()
    {
        if (GameScene?.FindPlot(2) is not { IsAssigned: true })
            return;
        // Play passes here repeatedly, so without the flag each pass would add another boost.
        if (!IsBoostAwarded)
            InventoryManager.AddItem(BoostKey, 1);
        IsBoostAwarded = true;

        if (Begin())
        {
            if (Tell(Lines))
                PointAt(HUDButton.Store);
        }
        else if (TopScreen is PopupStorePurchasedItem)
        {
            AdvanceTutorial();
        }
        else if (TopScreen is PopupEventStore store)
        {
            if (store.Owner.FindAllBelow<StoreBoostListItem>().Find(row => row.Boost?.Key == BoostKey) is { } boostItem)
                Stage.PointAt(boostItem.CostLabel, on: (Widget)boostItem.Owner);
            if (Stage.AwaitTap())
                AdvanceTutorial();
        }
    }
}
