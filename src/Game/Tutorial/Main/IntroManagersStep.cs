namespace Greenstack.Game;

/// <summary>The player puts a manager to work in the first grow room.</summary>
public sealed class IntroManagersStep : TutorialBaseStep<BaseGameTutorialController>
{
    /// <summary>Puts the room's banner above the advisor.</summary>
    private const float BannerAboveMiddle = 180;

    private float WaitToStart = 2;
    private PopupManagers? heldScreen;

    private static PlotGroupComponent Room => FirstPlot.Group;

    /// <summary>The manager has come in; then back to where the next table is for sale, not left among the empty ones.</summary>
    public override void OnTutorialAdvanced() => CoroutineManager.DoLater(
        () => GameScene?.DraggableCamera.ScrollTo(AtFirstTable + (ShopLayout.RowHeight * LocationState.AssignedPlotCount), 1),
        2.5f);

    protected override void Play()
    {
        if (heldScreen.OrNull() is { HasManagerAssigned: true } hiredOn)
        {
            AdvanceTutorial();
            hiredOn.Hide();
            return;
        }

        // The player has hired before the step began, or before a restart.
        if (Room.State.HasAssignedManager)
        {
            AdvanceTutorial();
            return;
        }

        WaitToStart -= FrameTime.Delta;
        if (WaitToStart > 0 || (!HasBegun && !IsSomeoneForHire()))
            return;
        if (Begin(Room.ManagerSlot.UIButton.WorldPosition.Y - BannerAboveMiddle))
            ShowManagerAvailable();
        else if (TopScreen is PopupManagers screen)
            ActivateManager(screen);
    }

    protected override void OnDisable() => heldScreen?.LockPopupOpen = false;

    private static bool CanHire(ManagerLocationState? manager) => manager is { IsUnlocked: true, IsReady: true }
        && (!manager.NeedsPurchase || manager.HiringCost <= GameState.CurrentCountryState.Cash);

    /// <summary>The wait may be long, and listing the candidates leaves garbage, so it looks only once a second.</summary>
    private bool IsSomeoneForHire()
    {
        if (new ManagerPost(LocationState, ManagerRoles.GrowRoom, Room.PlotGroupId).Candidates().Exists(CanHire))
            return true;
        WaitToStart = 1;
        return false;
    }

    private static void ShowManagerAvailable()
    {
        RightHUDManager.Required.setInteractableSpecific(Room.ManagerSlot.LevelToManage, true);
        SetAnim(Diziz, Humor.Default, "tutorial-intro-managers-step-1");
        Rect banner = Room.ManagerSlot.UIButton.ScreenRect;
        Stage.Light(banner.Grow(new Edges(0, 0, 0, 16)));
        Stage.PointAt(banner);
    }

    private void ActivateManager(PopupManagers screen)
    {
        PopupManagerListItem? first = screen.ManagersList.currentDisplayItems.FirstOrDefault(tile => CanHire(tile.Manager));
        heldScreen = screen;

        // With nobody to hire, the player must be able to leave and earn the price.
        screen.LockPopupOpen = first is not null;
        if (first is null)
            return;
        SetAnim(Diziz, Humor.Happy, "tutorial-intro-managers-step-2");
        Stage.PointAt(first.Owner.FindAllBelow<ColorButton>()[^1], on: (Widget)first.Owner);
    }
}
