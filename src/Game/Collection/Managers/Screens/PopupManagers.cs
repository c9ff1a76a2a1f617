/*
 * Lets the player staff one room. ShowForRole makes the ManagerPost, which knows who is assigned,
 * whom a hire would interrupt and whether it succeeds; the list, the texts and the derived
 * properties read from it. RequestHire goes straight to HireManager, or through ConfirmHire, which
 * stores the candidate and opens the question. The answer returns through OnHireConfirmed or
 * OnConfirmHireCancel. ManagerPendingConfirm and the question's Active flag change together, and
 * CloseQuestion resets both.
 */
namespace Greenstack.Game;

/// <summary>The managers who can work in one room. The player can hire one, put one to work, or end one's rest.</summary>
public sealed class PopupManagers : BasePopup
{
    private readonly Icon roomIcon = new(null, 42);
    private readonly UILocSheet roomName = new(null, TextStyles.OnDark with { Size = 17 }) { Align = TextAlign.Left };
    private readonly UILocSheet roomHint = new(null) { Wrap = true };
    private readonly Panel roomView = new(Panel.Tile) { Padding = new Edges(12, 12, 12, 18) };
    private readonly TooltipComponent tooltip = new();
    /// <summary>
    /// Created in the constructor because its callbacks are instance methods, which a field
    /// initializer cannot refer to.
    /// </summary>
    private readonly ReplaceManagerQuestion ConfirmHireRoot;

    public PopupManagers()
    {
        ShowTopBar();
        Entrance = PopupEntrance.SlideUp;
        TapAnywhereToHide = false;
        ConfirmHireRoot = new ReplaceManagerQuestion(OnHireConfirmed, OnConfirmHireCancel) { Active = false };

        // Once the present manager has finished, there is nothing left to ask.
        ConfirmHireRoot.OnRefresh = () =>
        {
            // Without a pending manager no question is open and nothing happens. The comparison
            // with true also closes the question when there is no post.
            if (ManagerPendingConfirm is { } manager && Post?.WouldInterrupt(manager) != true)
                OnConfirmHireCancel();
        };
    }

    /// <summary>The room that is being staffed; null until <see cref="ShowForRole"/>.</summary>
    public ManagerPost? Post { get; private set; }

    public ManagerRoles Role => Post?.Role ?? ManagerRoles.None;

    public string PlotGroupId => Post?.PlotGroupId ?? "";

    public PopupManagersList ManagersList { get; } = new();

    /// <summary>The manager who would take over, while the player is being asked.</summary>
    public ManagerLocationState? ManagerPendingConfirm { get; private set; }

    /// <summary>While set, the screen ignores every request to hide.</summary>
    public bool LockPopupOpen { get; set; }

    /// <summary>
    /// Zero stands for nobody, so a missing post and an empty one read alike in HasManagerAssigned.
    /// </summary>
    public int AssignedId => Post?.AssignedId ?? 0;

    public bool HasManagerAssigned => AssignedId > 0;

    public ManagerLocationState? AssignedManager => Post?.AssignedManager;

    public void ShowForRole(ManagerRoles position, string plotGroupId)
    {
        // The post must be set before the steps below, since Role, PlotGroupId and the list's
        // candidates are read from it.
        Post = new ManagerPost(LocationState, position, plotGroupId);
        ManagersList.Post = Post;
        ManagersList.Refresh();
        DescribeRoom();
        ShowRoom();
        // Drops a question left over from an earlier room, so that its candidate cannot be
        // confirmed for the new post.
        CloseQuestion();
        Show();
    }

    /// <summary>Hires at once, or asks first when that would cut another's ability short.</summary>
    public void RequestHire(ManagerLocationState manager)
    {
        if (Post?.WouldInterrupt(manager) == true)
            ConfirmHire(manager);
        else
            HireManager(manager, hidePopup: true);
    }

    public void HireManager(ManagerLocationState manager, bool hidePopup)
    {
        // TryHire both tests and carries out the hire. When it fails, the method returns before
        // anything is closed, so the popup and an open question stay for another try.
        if (Post?.TryHire(manager) != true)
        {
            OverlayMessageManager.Say("need-more-coins");
            return;
        }

        SoundManager.Play("AssignManager");
        CloseQuestion();
        if (hidePopup)
            Hide();
    }

    public void ConfirmHire(ManagerLocationState manager)
    {
        // The question compares two people. With nobody assigned it is not opened, and this method
        // hires no one either.
        if (AssignedManager is not { } present)
            return;

        // Being set also marks the question as open: the back key and the refresh check both go by
        // it.
        ManagerPendingConfirm = manager;
        SoundManager.Play(popupController.ShowSoundName);
        ConfirmHireRoot.Ask(present, manager);
    }

    public void OnHireConfirmed()
    {
        // A successful hire clears the pending manager, so a second confirmation finds nothing to
        // do. After a failed hire the manager is still pending and can be confirmed again.
        if (ManagerPendingConfirm is { } manager)
            HireManager(manager, hidePopup: true);
    }

    public void OnConfirmHireCancel()
    {
        SoundManager.Play(popupController.HideSoundName);
        CloseQuestion();
    }

    public void InfoIconClicked() => tooltip.Show();

    /// <summary>While the question is open, the back key answers no.</summary>
    public override void OnBackKey()
    {
        if (ManagerPendingConfirm is null)
            base.OnBackKey();
        else
            OnConfirmHireCancel();
    }

    public override void Hide(bool force)
    {
        if (!LockPopupOpen)
            base.Hide(force);
    }

    /// <summary>
    /// Hiring may have changed who works where, so the buttons beside the game are refreshed as the
    /// popup goes. Nothing is done while there is no HUD instance.
    /// </summary>
    public override void OnHide() => RightHUDManager.Instance?.refreshManagersButtons();

    // The tiles show slots of the location that is being left, or that starts again.
    protected override void OnStart() => Listen(GameEvents.OnBeforeLocationChange, close);

    protected override Widget Build() => new Widget().Stretch().Holding(
        new Window(WindowFrame.Full, "feature-managers")
        {
            Padding = new Edges(14, 76, 14, 0),
            Gap = 4,
            Children =
            [
                new GameButton("ui/btn-info", InfoIconClicked) { Name = "Info", TouchMargin = 8 }.Sized(40).CenterAt(35, 32),
                new Image(Panel.InsetViolet).Tall(58).Holding(
                    roomIcon.CenterAt(30, 29),
                    roomName.At(59, 19, Anchor.Left).Wide(240),
                    new UILocSheet("label-pick-manager", TextStyles.OnPaper(13.5f) with { Color = Palette.QuietOnDark })
                    {
                        Align = TextAlign.Left,
                    }.At(59, 41, Anchor.Left).Wide(240),
                    new ManagerCratesButton().At(306, 7)),
                new ScrollList(TilesAndRoom(), new Edges(14, 0)).Flexible(),
                new Panel(Panel.Tile) { Padding = 16 }.At(14, 64).Wide(330).Holding(roomHint).With(tooltip),
            ],
        },
        ConfirmHireRoot);

    private Column TilesAndRoom() => new Column().Holding(PopupManagerListItem.CreateGrid().With(ManagersList), roomView);

    /// <summary>
    /// Clears the candidate and hides the question in one place. If only the widget were hidden,
    /// the next press of the back key would answer a question that nobody can see instead of
    /// reaching the base popup.
    /// </summary>
    private void CloseQuestion()
    {
        ManagerPendingConfirm = null;
        ConfirmHireRoot.Active = false;
    }

    private void DescribeRoom()
    {
        (string nameKey, string hintKey) = Role switch
        {
            ManagerRoles.GrowRoom => ("label-grow-room-number", "popup-managers-hint-grow"),
            ManagerRoles.StockRoom => ("popup-title-middle-room", "popup-managers-hint-processing"),
            _ => ("popup-title-dispensary", "popup-managers-hint-dispensary"),
        };
        // The room number fills the placeholder in the name text. It is null when no plot group
        // has this id.
        roomName.SetText(nameKey, GameSettingsManager.FindPlotGroup(PlotGroupId)?.RoomNumber);
        roomHint.SetText(hintKey);
        roomIcon.Sprite = SpriteCatalog.Current.Find(ManagerInfoComponent.RoomIconName(Role) ?? "");
    }

    /// <summary>Shows the room itself at work, below the tiles.</summary>
    private void ShowRoom()
    {
        (SortingGroup? art, Rect part) = Role switch
        {
            ManagerRoles.StockRoom => (GameScene?.ProcessingRoom.Art, ProcessingRoomController.Showpiece),
            ManagerRoles.Dispensary => (GameScene?.Dispensary.Art, DispensaryController.Showpiece),
            _ => (GameScene?.GrowRoom.FindPlotGroup(PlotGroupId)?.PlotComponents[0].Art, PlotComponent.Showpiece),
        };
        // The same popup can be opened for one room after another, so the earlier picture is
        // removed first; otherwise the pictures would pile up in the panel.
        roomView.FindBelow<RoomPicture>()?.DestroyNow();
        // The art is null without a scene, or when a grow room's plot group is not found. The
        // panel is then hidden, so that no empty frame remains below the tiles.
        roomView.Active = art is not null;
        if (art is not null)
            roomView.AddChild(new RoomPicture(art, part, LocationState.Name, Role, width: 488));
    }
}
