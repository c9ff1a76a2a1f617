namespace Greenstack.Game;

/// <summary>The player puts a manager to work in the first grow room.</summary>
public sealed class IntroManagersStep : TutorialBaseStep<BaseGameTutorialController>
{
    /// <summary>Puts the room's banner above the advisor.</summary>
    private const float BannerAboveMiddle = 180;

    private static readonly Line Line = new(Diziz, Humor.Default, "tutorial-intro-managers-step-1");

    private float untilNextLook = 2;
    private bool isSomeoneForHire;
    private PopupManagers? heldScreen;

    private static PlotGroupComponent Room => FirstPlot.Group;

    private static Button Banner => Room.ManagerSlot.UIButton;

    /// <summary>
    /// Once the manager has come in, scrolls to the next table for sale, so as not to leave the player among the empty ones.
    /// </summary>
    public override void OnTutorialAdvanced() => CoroutineManager.DoLater(
        () => GameScene?.DraggableCamera.ScrollTo(AtFirstTable + (ShopLayout.RowHeight * LocationState.AssignedPlotCount), 1),
        2.5f);

    public override bool Expects(IPopup screen) => HasAdvised
        && screen is PopupManagers { Role: ManagerRoles.GrowRoom } managers && managers.PlotGroupId == Room.PlotGroupId;

    protected override void Play()
    {
        // This may have happened before the step began.
        if (Room.State.HasAssignedManager)
        {
            PopupManagers? screen = heldScreen.OrNull();
            AdvanceTutorial();
            screen?.Hide();
        }
        else if (TopScreen is PopupManagers screen)
        {
            ActivateManager(screen);
        }
        else
        {
            LookForCandidates();
            if (isSomeoneForHire)
                ShowManagerAvailable();
        }
    }

    protected override void OnDisable() => heldScreen?.LockPopupOpen = false;

    private static bool CanHire(ManagerLocationState? manager) => manager is { IsUnlocked: true, IsReady: true }
        && (!manager.NeedsPurchase || manager.HiringCost <= GameState.CurrentCountryState.Cash);

    /// <summary>Looks only once a second, since the list creates garbage.</summary>
    private void LookForCandidates()
    {
        untilNextLook -= FrameTime.Delta;
        if (untilNextLook > 0)
            return;
        untilNextLook = 1;
        isSomeoneForHire = new ManagerPost(LocationState, ManagerRoles.GrowRoom, Room.PlotGroupId).Candidates().Exists(CanHire);
    }

    private void ShowManagerAvailable()
    {
        LeadTo(Banner.WorldPosition.Y - BannerAboveMiddle);
        Stage.PointAt(Banner);
        Advise(Line);
    }

    private void ActivateManager(PopupManagers screen)
    {
        PopupManagerListItem? first = screen.ManagersList.currentDisplayItems.FirstOrDefault(tile => CanHire(tile.Manager));
        heldScreen = screen;

        // If there is nobody to hire, the player must be able to leave and earn the price.
        screen.LockPopupOpen = first is not null;
        if (first is null)
            return;
        SetAnim(Diziz, Humor.Happy, "tutorial-intro-managers-step-2");
        Stage.PointAt(first.Owner.FindAllBelow<ColorButton>()[^1], on: (Widget)first.Owner);
    }
}
