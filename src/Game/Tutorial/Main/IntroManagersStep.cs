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

    /// <summary>In a second shop that is still empty, a manager would do nothing.</summary>
    private static bool HasPlants => !Room.State.ActivePlots.IsEmpty;

    /// <summary>Players may find the way by themselves, in whatever room or shop.</summary>
    private static bool HasEverHired
    {
        get
        {
            foreach ((_, ManagerState manager) in GameState.AllManagers)
            {
                if (manager.ActivatedCount > 0)
                    return true;
            }

            return false;
        }
    }

    /// <summary>
    /// Once the manager has come in, scrolls to the next table for sale, so as not to leave the player among the empty ones.
    /// </summary>
    public override void OnTutorialAdvanced()
    {
        if (heldScreen is not null)
            CoroutineManager.DoLater(ShowNextTable, 2.5f);
    }

    public override bool Expects(IPopup screen) => HasAdvised && HasPlants
        && screen is PopupManagers { Role: ManagerRoles.GrowRoom } managers && managers.PlotGroupId == Room.PlotGroupId;

    protected override void Play()
    {
        if (HasEverHired)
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
            if (isSomeoneForHire && HasPlants)
                ShowManagerAvailable();
        }
    }

    protected override void OnDisable() => heldScreen?.LockPopupOpen = false;

    /// <summary>Only those who come free of charge, since the screen stays until somebody has been hired.</summary>
    private static bool CanHire(ManagerLocationState? manager) => manager is { IsUnlocked: true, NeedsPurchase: false };

    /// <summary>Unless the player has touched anything since the manager was hired.</summary>
    private void ShowNextTable()
    {
        if (InputState.Current.SecondsSinceTouch > 2)
            GameScene?.DraggableCamera.ScrollTo(AtFirstTable + (ShopLayout.RowHeight * LocationState.AssignedPlotCount), 1);
    }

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

        // If there is nobody to hire, the player must be able to leave.
        screen.LockPopupOpen = first is not null;
        if (first is null)
            return;
        SetAnim(Diziz, Humor.Happy, "tutorial-intro-managers-step-2");
        Stage.PointAt(first.Owner.FindAllBelow<ColorButton>()[^1], on: (Widget)first.Owner);
    }
}
