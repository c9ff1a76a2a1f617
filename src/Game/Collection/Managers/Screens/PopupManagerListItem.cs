/*
 * Presents a manager's slot at a location and offers the action that fits its state. Once Manager
 * is set, Refresh draws the card, and FollowSlot works out the state, shows the matching row of
 * controls and updates the tile's look and ribbons. The buttons lead to Purchase, Assign or
 * SkipCooldown. Hiring itself is left to the surrounding PopupManagers, and missing cash or gems
 * lead to an offer from LazyPurchase.
 */
namespace Greenstack.Game;

/// <summary>A tile of the hiring screen: the manager's card and ability, and below them what can be done now.</summary>
public sealed class PopupManagerListItem : BaseComponent
{
    private const float LockedAlpha = 0.6f;

    private static readonly Vector2 TileSize = new(250, 200);

    private readonly Image tile = new(Panel.Tile);
    private readonly MiniManagerCard card = new(1.2f);
    private readonly Column abilityLines = new() { Gap = 1 };
    private readonly Ribbon NewlyUnlockedRoot = Ribbon.New("label-new-manager");
    private readonly Ribbon roomRibbon = Ribbon.Best(null);
    private readonly TransformToggle ActiveInactiveToggle = new();
    private readonly GameButton cardButton;
    /// <summary>
    /// Not 0, because 0 is the answer for a manager without a room; this way the first pass sets
    /// the caption in either case.
    /// </summary>
    private int shownRoom = -1;

    private PopupManagerListItem() => cardButton = new GameButton(ManagerCardClicked) { PressedZoom = 0.98f };

    public ManagerLocationState? Manager
    {
        get => ManagerInfo.ManagerLocationState;
        set => ManagerInfo.ManagerLocationState = value;
    }

    public ManagerInfoComponent ManagerInfo => card.Info;

    /// <summary>"Purchase", "Locked", "Active", "Cooldown" or "Inactive".</summary>
    public string? ShownState => ActiveInactiveToggle.activeContentName;

    private PopupManagers? Popup => Owner.FindAbove<PopupManagers>();

    /// <summary>
    /// The null check keeps an empty tile from matching a popup that has nobody assigned, as two
    /// nulls would count as equal.
    /// </summary>
    private bool WorksHere => Manager is not null && Popup?.AssignedManager == Manager;

    private double Cost => Manager?.HiringCost ?? 0;

    private int SkipCost => Manager?.CooldownSkipCost ?? 0;

    public static SceneObject Create() => new Widget().With(new PopupManagerListItem());

    public static Grid CreateGrid() =>
        new() { CellSize = TileSize, Gap = new Vector2(12, 16), Padding = new Edges(0, 14), Justify = Alignment.Center };

    public void Refresh()
    {
        Owner.Name = cardButton.Name = Manager?.ManagerKey ?? "";
        ManagerInfo.Refresh();
        FollowSlot();
    }

    public void Assign()
    {
        // A manager who still has to be paid for goes through the cash check; any other goes
        // straight to the popup.
        if (Manager is { NeedsPurchase: true })
            Purchase();
        else if (Manager is not null)
            Popup?.RequestHire(Manager);
    }

    public void Purchase()
    {
        if (Manager is not { } manager || Popup is not { } popup)
            return;

        // Cash equal to the price is enough. Otherwise the callback holds on to this popup and
        // manager, so a tile that shows somebody else by then doesn't change who is hired.
        if (Cost <= CountryState.Cash)
            popup.RequestHire(manager);
        else
            LazyPurchase.OfferCash(Cost, () => ResumePurchase(popup, manager));
    }

    public void SkipCooldown()
    {
        if (Manager is not { IsCooldownActive: true, Setting: { } setting } manager)
            return;

        // Read once, so that the gems charged are those that the dialog names, even if the cost
        // changes while it is open.
        int gems = SkipCost;
        string title = LocalizationController.Format("popup-title-confirm-purchase");
        string text = LocalizationController.Format(
            "popup-spend-to-manager-cooldown", gems, PopupConfirmPurchase.GemsWord(gems), setting.Name, setting.Name);
        PopupController?.Create<PopupConfirmPurchase>().Confirm(
            gems, title, text, setting.HeadSprite, () => Skip(manager, gems), holdsWhile: () => manager.IsCooldownActive);
    }

    public void ManagerCardClicked() => PopupManagerDetails.ShowIfUnlocked(ManagerInfo.ManagerSetting);

    protected override void OnAttach()
    {
        var duration = new ManagerBoostInfoComponent(0, "icons/clock");
        ManagerInfo.NameLabel = new UILabel(TextStyles.Figure) { Align = TextAlign.Left };
        ManagerInfo.DurationLabel = duration.DescriptionLabel;
        ManagerInfo.BoostInfoRoot = abilityLines.Holding(duration);
        // Ties the state to the tile's own refresh, so that an ability that ends moves the tile on
        // to its cooldown without a call to Refresh.
        tile.OnRefresh = FollowSlot;
        Owner.Holding(
            tile.Stretch(),
            cardButton.At(0, 0, TileSize.X, 136).Holding(
                card.CenterAt(51, 70),
                ManagerInfo.NameLabel.At(102, 26, Anchor.Left).Wide(136),
                abilityLines.At(99, 40).Wide(143)),
            new Widget().At(11, 138, 228, 48).Holding(States()).With(ActiveInactiveToggle),
            NewlyUnlockedRoot.Pin(Anchor.TopRight, -12, 2, Anchor.Right),
            roomRibbon.Pin(Anchor.TopRight, -12, 2, Anchor.Right));
    }

    /// <summary>
    /// Hires once the cash is there. If the screen was closed during a video, the player keeps the cash and hires nobody.
    /// </summary>
    private static void ResumePurchase(PopupManagers popup, ManagerLocationState manager)
    {
        if (popup is { IsAlive: true, IsVisible: true })
            popup.RequestHire(manager);
    }

    private static void Skip(ManagerLocationState manager, int gems)
    {
        // If the skip is refused, the gems are offered and the sound is left out. No callback is
        // passed on, so the player has to tap again after buying them.
        if (!manager.TrySkipCooldown(gems))
        {
            LazyPurchase.OfferGems(gems);
            return;
        }

        SoundManager.Play("Skip-Cooldown");
    }

    /// <summary>
    /// The first match wins, so the order matters: a manager who is both unpaid and locked shows
    /// "Purchase", and only one with neither a running ability nor a cooldown falls through to
    /// "Inactive". The names must match those of the rows in States.
    /// </summary>
    private static string StateOf(ManagerLocationState manager) => manager switch
    {
        { NeedsPurchase: true } => "Purchase",
        { IsUnlocked: false } => "Locked",
        { IsBoostActive: true } => "Active",
        { IsCooldownActive: true } => "Cooldown",
        _ => "Inactive",
    };

    private SceneObject[] States()
    {
        var hire = new PriceButton(Tone.Orange, "icons/cash", () => Cost, Purchase, "label-hire", Axis.Horizontal)
        {
            TextSize = 19,
            AffordableWhen = () => Cost <= CountryState.Cash,
        };
        hire.Icon.Sized(28).Sprite = Money.CashIcon();
        var skip = new GemButton(() => SkipCost, SkipCooldown) { Name = "Skip", TextSize = 19 };
        skip.Icon.Sized(26);
        // A manager can be moved while his ability runs, but the button is hidden where he is
        // already assigned.
        var move = new TextButton(Tone.Green, "label-move-here", Assign) { TextSize = 14, Padding = new Edges(6, 0, 6, 6) };
        Bar timeLeft = ManagerInfo.CreateActiveBar("label-manager-time-left");
        var whereToFind = new UILocSheet("label-find-manager-card", TextStyles.Small) { Wrap = true, Align = TextAlign.Left };
        return
        [
            State("Purchase", hire.Tall(48).Flexible()),
            State("Locked", new Icon("icons/cards-manager", 30), whereToFind.Flexible()),
            State("Active", timeLeft.Flexible(), move.Sized(88, 48).ShownWhen(() => !WorksHere)),
            State("Cooldown", ManagerInfo.CreateCooldownBar("label-manager-rests").Flexible(), skip.Sized(78, 48)),
            State("Inactive", new TextButton(Tone.Green, "label-put-to-work", Assign) { TextSize = 18 }.Tall(48).Flexible()),
        ];

        // Rows begin inactive, and ActiveInactiveToggle later shows one of them by its name.
        static Row State(string name, params ReadOnlySpan<SceneObject> content) =>
            new Row { Name = name, Gap = 6, Active = false }.Holding(content);
    }

    private void FollowSlot()
    {
        if (Manager is not { } manager)
            return;

        string state = StateOf(manager);
        if (state != ShownState)
            ActiveInactiveToggle.Show(state);

        bool isLocked = state == "Locked";
        tile.SetSprite(WorksHere ? Panel.TileGold : isLocked ? Panel.TileGrey : Panel.Tile);
        abilityLines.Alpha = isLocked ? LockedAlpha : 1;

        int room = ManagerBoostQuery.GetRoomNumberForGrowManager(manager.LocationState, manager.ManagerId);
        // The caption is set only when the room changes. Room 0 means that the manager has none,
        // and the ribbon is hidden below.
        if (room != shownRoom)
            roomRibbon.Caption.SetText("label-roomPlaque", shownRoom = room);
        roomRibbon.Active = room > 0;
        // Shares its corner with the room's ribbon, so it requires room 0: the two can't appear
        // together.
        NewlyUnlockedRoot.Active = room == 0 && !EventManager.IsCurrentLocationEvent && manager.ManagerState.IsUntried;
    }
}
