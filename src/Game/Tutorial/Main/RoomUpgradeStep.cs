namespace Greenstack.Game;

/// <summary>As soon as there is enough cash, the player levels one of the two big rooms on its screen.</summary>
public abstract class RoomUpgradeStep<TScreen>(string textID) : TutorialBaseStep<BaseGameTutorialController>
    where TScreen : PopupRoomDetails
{
    private const int TARGET_LEVEL = 5;

    protected abstract StateWithLevelMilestones Room { get; }

    protected abstract RoomUpgradeButton RoomButton { get; }

    protected override void Play()
    {
        if (Room.Level >= TARGET_LEVEL)
        {
            // A button that is still held would go on spending.
            if (HasBegun)
                UiPointer.Current.CancelPress();
            AdvanceTutorial();
            return;
        }

        if (!HasBegun && CountryState.Cash < Room.GetUpgradeCostToLevel(TARGET_LEVEL))
            return;
        if (Begin(AtTheCounter))
            PointingToUpgrade();
        else if (TopScreen is TScreen screen)
            UpgradePop(screen);
    }

    /// <summary>The level and the figures are lit with the button, so that the player sees what each tap buys.</summary>
    private static void UpgradePop(TScreen screen)
    {
        if (screen.Owner.FindBelow<PriceButton>() is not { } button || screen.Owner.FindBelow<MilestoneCard>() is not { } level)
            return;
        Stage.Light(level.ScreenRect.Union(button.ScreenRect));
        Stage.PointAt(button.ScreenRect);
    }

    private void PointingToUpgrade()
    {
        RightHUDManager.Required.setInteractableSpecific(RoomButton.LevelToManage, true);
        SetAnim(Wendrick, Humor.Default, textID);
        Stage.PointAt(RoomButton.UIButton);
        Stage.Unmask();
    }
}
