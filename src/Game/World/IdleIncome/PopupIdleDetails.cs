/*
 * Builds one window with a heading, three room tiles, a tip and a grid of profit factors. Most of
 * it is wired to callbacks that read the game state, so figures, colours and visibility can change
 * while the popup is open. OnShow sets the rest: the picture, the region's name and the advice for
 * a shop without income. The laggard that colours a tile, picks its button and chooses the tip
 * comes from BottleNeckAlertController, which OnShow refreshes first. Pressing a room's button
 * closes the popups and scrolls to that room.
 */
namespace Greenstack.Game;

/// <summary>Explains the current location's profit: how much each room handles, which one lags, and what multiplies it.</summary>
public sealed class PopupIdleDetails : BasePopup
{
    private const string RenovationHintKey = "tutorial-post-reno2";

    private static readonly Edges RoomPadding = new(8, 12, 8, 14);
    private static readonly TextStyle RateStyle = TextStyles.Gain with { Size = 17 };

    private readonly Icon locationImage = new(null, 62);
    private readonly UILocSheet regionLabel = new(null) { Align = TextAlign.Left };
    private readonly Grid factors = new() { Gap = new Vector2(10, 10) };
    /// <summary>
    /// Chosen once in OnShow and kept, because the choice there also sets a flag that would give a
    /// different answer the next time.
    /// </summary>
    private string noIncomeAdvice = "";

    public PopupIdleDetails() => ShowTopBar();

    private static ManagerRoles? Laggard => BottleNeckAlertController.Instance?.LastBottleNeck;

    private static string LocationId => GameState.CurrentLocationId;

    private static bool IsAtEvent => EventManager.IsCurrentLocationEvent;

    /// <summary>
    /// A trickle counts as nothing: at 0.5 a second the tip gives the advice for no income, and the
    /// rate at the counter is hidden.
    /// </summary>
    private static bool HasNoIncome => GameStateQuery.ProfitPerSecond < 1;

    /// <summary>With running boosts, one room is far ahead. Only asked while there is no <see cref="Laggard"/>.</summary>
    private bool IsOneRoomRacing =>
        GameStateQuery.CurrentRates(LocationState) is var rates
        && rates.Highest > rates.Lowest * DefaultSettings.BalancedIdleRatio;

    public static void BoostDetailsClicked() => PopupController?.Create<PopupBoostDetails>();

    public static void RenoBoostDetailsClicked() => PopupPrestige.ShowFor(LocationId);

    public override void OnShow()
    {
        // The controller looks only at intervals of some frames, so without this the popup could
        // open with an outdated laggard.
        BottleNeckAlertController.Instance?.Refresh();
        EventSetting? liveEvent = EventManager.CurrentLocationEventSetting;
        string? iconName = IsAtEvent ? "Event" : LocationState.LocationSetting?.IconName;
        locationImage.Sprite = AssetManager.FindSprite($"UI_SubHUD_Location icon {iconName}");
        regionLabel.SetText("popup-idle-details-region", liveEvent?.Title ?? LocationState.LocationSetting?.Name);

        noIncomeAdvice = Language.Lookup("idle-profit-none");
        if (HasNoIncome && LocationState.DisplayPrestigeLevel >= 2 && !GameState.HasCompletedPostRenovateTutorial)
        {
            // Setting the flag means that the renovation advice is picked on one showing; later
            // ones keep the general text from above.
            GameState.HasCompletedPostRenovateTutorial = true;
            noIncomeAdvice = Language.Lookup(RenovationHintKey, LocalizationController.Format("idle-profit-renovated"))
                .Replace("{multiplier}", ((double)LocationState.PrestigeProfitMultiplier).ToFigure());
        }
    }

    public void OnAreaButtonPress(SceneObject? room)
    {
        // Replanting ends and the popups close even when there is no room to scroll to.
        ReplantingModeManager.Instance.IsReplanting = false;
        if (room is not null)
            ArrowCalloutController.Instance?.ScrollToTransform(room);

        // Closing these would turn their offers down.
        popupController.HideAll([nameof(PopupIdleIncome), nameof(PopupAdOffer)]);
    }

    protected override Widget Build() => new Window(WindowFrame.Large, "label-profit").Wide(492).Holding(
        IAPProfitBoostHUD.IconForScreen().CenterAt(44, 16),
        BuildHeading(),
        new Row { Align = Alignment.Center }.Holding(
            BuildRoom(ManagerRoles.GrowRoom, "icons/role-grow", "popup-idle-details-grow"),
            new Icon("ui/sym-arrow-right", 22),
            BuildRoom(ManagerRoles.StockRoom, "icons/role-processing", "popup-idle-details-processing"),
            new Icon("ui/sym-arrow-right", 22),
            BuildRoom(ManagerRoles.Dispensary, "icons/role-dispensary", "popup-title-dispensary")),
        new Panel(Panel.Inset) { MinHeight = 50 }.Holding(new Row { Gap = 10 }.Holding(
            new Icon("ui/sym-tip", 28), new Label(Tip, TextStyles.Body) { Wrap = true, Align = TextAlign.Left }.Flexible())),
        new UILocSheet("popup-idle-details-factors", TextStyles.Name with { Size = 15 }) { Align = TextAlign.Left }
            .ShownWhen(HasFactors),
        BuildFactors());

    /// <summary>
    /// Null while there is no game scene for the processing room or the dispensary;
    /// OnAreaButtonPress then skips the scrolling. The StockRoom role stands for the processing
    /// room here, as it does in CanGrow.
    /// </summary>
    private static SceneObject? PlaceOf(ManagerRoles room) => room switch
    {
        ManagerRoles.GrowRoom => ArrowCalloutController.SimpleGrowRoomPOI,
        ManagerRoles.StockRoom => GameScene?.ProcessingRoom.UpgradeButton.Owner,
        _ => GameScene?.Dispensary.UpgradeButton.Owner,
    };

    /// <summary>A tile for one thing that multiplies the profit, left out while it adds nothing.</summary>
    private static GameButton Factor(
        string icon, string textKey, Func<double> factor, Action? onClick, Func<double, string>? format = null)
    {
        // Without an action the tile can't be pressed and loses its chevron, so it only informs.
        var tile = new GameButton(Panel.Row, onClick) { Name = textKey, Height = 58, Interactable = onClick is not null };
        tile.Padding = new Edges(11, 0, 10, 5);
        // The comparison is strict: a factor of 1 hides the tile, 1.05 shows it.
        return tile.ShownWhen(() => factor() > 1).Holding(new Row { Gap = 6 }.Holding(
            new Icon(icon, 36),
            new UILocSheet(textKey, TextStyles.Name with { Size = 15 }) { Align = TextAlign.Left }.Flexible(),
            new NumberLabel(factor, format ?? Money.Factor, RateStyle),
            new Icon("ui/sym-chevron-right", 16) { Active = onClick is not null }));
    }

    private bool CanGrow(ManagerRoles room) => room switch
    {
        ManagerRoles.GrowRoom => !LocationState.GrowRoom.MaxLevelReached,
        ManagerRoles.StockRoom => !LocationState.ProcessingRoom.MaxLevelReached,
        _ => !LocationState.Dispensary.MaxLevelReached,
    };

    /// <summary>
    /// The order of the cases matters. A laggard at its top level must be caught before the upgrade
    /// tips: a maxed grow room gets its own text, any other maxed room the shared one. No laggard
    /// fails the "{ } room" pattern and falls through to the last two cases, so IsOneRoomRacing is
    /// evaluated only then.
    /// </summary>
    private string Tip() => HasNoIncome ? noIncomeAdvice : LocalizationController.Format(Laggard switch
    {
        ManagerRoles.GrowRoom when !CanGrow(ManagerRoles.GrowRoom) => "popup-idle-details-tip-maxed-grow",
        { } room when !CanGrow(room) => "popup-idle-details-tip-maxed",
        ManagerRoles.GrowRoom => "popup-idle-details-tip-grow",
        ManagerRoles.StockRoom => "popup-idle-details-tip-processing",
        ManagerRoles.Dispensary => "popup-idle-details-tip-dispensary",
        _ when IsOneRoomRacing => "popup-idle-details-tip-boosted",
        _ => "popup-idle-details-tip-balanced",
    });

    private bool HasFactors()
    {
        // Asks each tile's condition, not whether it is on the screen, because the grid around the
        // tiles is itself shown or hidden by this answer. Before Build has filled the grid, the
        // answer is false.
        foreach (SceneObject tile in factors.Children)
        {
            if (tile is Widget { VisibleWhen: { } isShown } && isShown())
                return true;
        }

        return false;
    }

    private Panel BuildHeading() => new Panel(Panel.Inset) { MinHeight = 82 }.Holding(new Row { Gap = 12 }.Holding(
        locationImage,
        new Column { Justify = Alignment.Center }.Flexible().Holding(
            regionLabel,
            new Row { Gap = 8 }.Holding(
                new NumberLabel(
                    () => GameStateQuery.ProfitPerSecond, rate => rate.ToFigure(), TextStyles.Gain with { Size = 30 }),
                new UILocSheet("popup-idle-details-each-second") { Padding = new Edges(0, 7, 0, 0) }),
            BuildRateAtCounter())));

    /// <summary>Without this rate, the factors below wouldn't lead to any figure on the screen.</summary>
    private NumberLabel BuildRateAtCounter() => new NumberLabel(
        () => GameStateQuery.ProfitPerSecond * DispensarySale.PresenceMultiplier(LocationState),
        rate => LocalizationController.Format("popup-idle-details-present", rate.ToFigure()),
        TextStyles.Gain with { Size = 15 })
    {
        // With a profit of 50 a second and a presence multiplier of 2, this line gives the figure
        // for 100. A multiplier of 1 would only repeat the rate above, so the line is left out.
        Align = TextAlign.Left,
        VisibleWhen = () => !HasNoIncome && DispensarySale.PresenceMultiplier(LocationState) > 1,
    };

    private Panel BuildRoom(ManagerRoles room, string icon, string nameKey)
    {
        // Rounding up keeps a slow room from looking idle: 0.2 shows as 1, while 0 stays 0.
        var rate = new NumberLabel(
            () => Math.Ceiling(GameStateQuery.CurrentRates(LocationState)[room]), IdleIncomeHUD.Format, RateStyle).Tall(28);
        TextStyle laggingStyle = RateStyle with { Color = Palette.LossText };
        // Chosen at each refresh, since the laggard may change while the popup is open.
        rate.OnRefresh = () => rate.Style = Laggard == room ? laggingStyle : RateStyle;
        return new Panel { LookSource = () => Laggard == room ? Panel.TileRed : Panel.Tile, Gap = 3, Padding = RoomPadding }
            .Flexible().Holding(
                new Icon(icon, 60),
                new UILocSheet(nameKey, TextStyles.Name with { Size = 15 }),
                rate,
                RoomButton(Tone.Violet, "popup-idle-details-show").ShownWhen(() => !NeedsUpgrade()),
                RoomButton(Tone.Green, "popup-idle-details-upgrade").ShownWhen(NeedsUpgrade),
                new Badge(NeedsUpgrade));

        // A laggard that can't be upgraded further keeps its red tile, but gets the violet button
        // and no badge.
        bool NeedsUpgrade() => Laggard == room && CanGrow(room);

        // The place is looked up at the press, not when the button is built, so it is the one in
        // the scene at that moment.
        TextButton RoomButton(Tone tone, string textKey) =>
            new(tone, textKey, () => OnAreaButtonPress(PlaceOf(room))) { Height = 48, TextSize = 16 };
    }

    /// <summary>
    /// Each factor is a callback, so a tile comes and goes with its boost. Friends and the
    /// permanent offer return 1 at an event, which hides their tiles. A friend bonus of 25 makes a
    /// factor of 1.25, but its own format shows it as +25 in the percent text. The boosts tile
    /// takes the event's multiplier if there is an event state, and otherwise asks the boost
    /// manager.
    /// </summary>
    private Grid BuildFactors() => factors.ShownWhen(HasFactors).Holding(
        Factor(
            "icons/tv",
            "popup-idle-details-videos",
            () => GlobalAdBoostManager.Instance.ActiveProfitMultiplier(LocationId),
            BoostDetailsClicked),
        Factor(
            IsAtEvent ? "icons/register-gold" : "icons/profit-ball",
            "popup-boosts-title",
            () => EventManager.CurrentLocationEventState?.ProfitBoostMultiplier
                ?? ConsumableBoostManager.Instance.ActiveProfitMultiplier(LocationId),
            BoostDetailsClicked),
        Factor(
            "icons/renovate",
            "popup-idle-details-renovation",
            () => LocationState.PrestigeProfitMultiplier,
            RenoBoostDetailsClicked),
        Factor(
            "icons/friends",
            "popup-idle-details-friends",
            () => IsAtEvent ? 1 : 1 + (FriendStateManager.Instance.FriendBonus / 100.0),
            onClick: null,
            _ => LocalizationController.Format("label-percent", $"+{FriendStateManager.Instance.FriendBonus}")),
        Factor(
            "icons/register-gold",
            "permanent-offer-title",
            () => IsAtEvent ? 1 : GameState.PermanentProfitMultiplier,
            onClick: null),
        Factor(
            "icons/event-boost",
            "hud-growth",
            () => ConsumableBoostManager.Instance.ActiveGrowthMultiplier(LocationId),
            BoostDetailsClicked));
}
