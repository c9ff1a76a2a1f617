namespace Greenstack.Game;

/// <summary>Wendrick recommends the free deal of the day.</summary>
public sealed class DailyDealsStep : TutorialBaseStep<BaseGameTutorialController>
{
    private static readonly Line Line = new(Wendrick, Humor.Happy, "tutorial-daily-deals-step");

    public override bool Expects(IPopup screen) => HasAdvised && screen is PopupStore;

    protected override void Play()
    {
        DailyDealSlotState? deal = DailyDealManager.Instance.FreeDailyDeal;
        if (deal is { HasPurchased: true })
        {
            // The player has already taken it, and the next one is a day away.
            AdvanceTutorial();
        }
        else if (deal is not null && TopScreen is PopupStore store)
        {
            ShowDailyDeal(store, deal);
        }
        else if (deal is not null)
        {
            PointAt(HUDButton.Store);
            Advise(Line);
        }
    }

    /// <summary>Waits until the deal comes into view, since the player may have opened the store for something else.</summary>
    private static void ShowDailyDeal(PopupStore store, DailyDealSlotState deal)
    {
        if (store.Content.Alpha < 1
            || store.Owner.FindAllBelow<StoreDailyDealSlot>().Find(tile => tile.Slot == deal) is not { } tile
            || !Screen.Bounds.Contains(tile.ScreenRect.Center))
            return;
        Stage.PointAt(tile.FindBelow<TextButton>() ?? (Widget)tile, on: tile);
        if (Stage.AwaitTap())
            AdvanceTutorial();
    }
}
