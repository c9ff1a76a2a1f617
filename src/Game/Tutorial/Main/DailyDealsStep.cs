namespace Greenstack.Game;

/// <summary>Wendrick shows the free deal of the day.</summary>
public sealed class DailyDealsStep : TutorialBaseStep<BaseGameTutorialController>
{
    protected override void Play()
    {
        if (!HasBegun && !DailyDealManager.Instance.HasFreeDailyDeal)
            return;
        if (Begin())
        {
            SetAnim(Wendrick, Humor.Happy, "tutorial-daily-deals-step");
            PointAt(HUDButton.Store);
        }
        else if (TopScreen is PopupStore || Stage.IsAwaitingTap)
        {
            ShowDailyDeal();
        }
    }

    private static bool IsFree(StoreDailyDealSlot tile) =>
        tile.Slot is { IsAssigned: true, HasPurchased: false, AssignedOfferSetting.IsFree: true };

    private static void ShowDailyDeal()
    {
        if (PopupController.Required.Find<PopupStore>()?.Owner.FindAllBelow<StoreDailyDealSlot>().Find(IsFree) is { } tile)
            Stage.PointAt(tile.FindBelow<TextButton>() ?? (Widget)tile, on: tile);
        if (Stage.AwaitTap())
            AdvanceTutorial();
    }
}
