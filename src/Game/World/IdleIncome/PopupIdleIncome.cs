/*
 * Shows the income of an absence that has been paid before the window opens, and adds at most one
 * bonus on top of it. ShowForTimestep resets the state of the previous showing and pins the
 * country and the absence, which the later steps read. The video path runs from DoubleClicked
 * through the watch button to DoubleForVideo, the gem path through GemTripleClicked; both end in
 * ShowBonus, which sets HasAlreadyBeingGiven and closes the window. OnUpdate measures how long the
 * player has waited for a video, and HasNoVideo turns that into the look of the video option.
 * Hiding hands the country and the absence to IdleIncomeManager.EndWelcome.
 */
namespace Greenstack.Game;

/// <summary>
/// Welcomes the player back with what the shops earned, which is theirs already, and offers to multiply it once: for a
/// video or for gems.
/// </summary>
public sealed class PopupIdleIncome : BasePopup
{
    private const string Picture = "goods/idle-cash";
    private const float AdWaitTimeout = 5;
    private const float CountUpSeconds = 0.8f;
    private const float CashLabelDelay = 1;

    /// <summary>Their places on the stage, and their sizes.</summary>
    private static readonly (float X, float Y, float Size)[] Stars =
        [(45, 53, 24), (131, 31, 14), (85, 119, 14), (333, 37, 14), (377, 95, 24)];

    private readonly UILabel timeLabel = new(TextStyles.Outlined(15, Palette.DarkOutline));
    private readonly UILabel locationTitle = new(TextStyles.OnPaper(16)) { Wrap = true };
    private readonly UILocSheet limitNote = new(null, TextStyles.Footnote with { Size = 13.5f }) { Wrap = true, Active = false };
    private readonly Icon cashIcon = new(null, 54);
    private readonly WatchButton watchButton;
    private CountryState? country;
    private Timestep absence = new();
    /// <summary>
    /// Runs from 0 to 1 while the big figure counts up: with an income of 1,000, a share of 0.5
    /// shows 500. The amounts that are paid don't depend on it.
    /// </summary>
    private float countedShare;
    private float timeSinceShown;
    private bool hasSentNoFill;

    public PopupIdleIncome()
    {
        ShowTopBar();

        // The screen comes unasked, and a click meant for the shop mustn't throw the offer away.
        TapAnywhereToHide = false;
        // Without a video the button shows as loading for the first five seconds, then HasNoVideo
        // turns true and disables it. Both conditions are read live, so a video that arrives late
        // enables the button again.
        watchButton = new WatchButton(AdPlacements.DoubleIdleIncome, DoubleForVideo)
        {
            OnPress = DoubleClicked,
            LoadingWhen = () => !AdManager.Instance.HasRewardedVideoAd && !HasNoVideo,
            EnabledWhen = () => !HasNoVideo,
        };
    }

    /// <summary>What was earned, before any multiplying.</summary>
    public double TotalCollectValue => absence.Income;

    /// <summary>
    /// Guards the single bonus. Both paying methods return early once it is true, and
    /// ShowForTimestep clears it for the next absence.
    /// </summary>
    public bool HasAlreadyBeingGiven { get; private set; }

    /// <summary>
    /// Pinned when the absence is shown, so a video that finishes after a change of country still
    /// pays the country that earned the income. Until the first showing, the base class supplies
    /// the country.
    /// </summary>
    public override CountryState CountryState => country ?? base.CountryState;

    /// <summary>
    /// A running video doesn't count as missing, even if no further one is ready, since the wait
    /// for it must not turn into a refusal.
    /// </summary>
    private bool HasNoVideo => timeSinceShown > AdWaitTimeout && !watchButton.IsWaiting && !AdManager.Instance.HasRewardedVideoAd;

    /// <summary>The name of the sprite that the screen shows in a country.</summary>
    public static string PictureIn(string? countryId) => Money.Picture(Picture, countryId)?.Name ?? Picture;

    /// <summary>Reports an absence whose income has been paid.</summary>
    public void ShowForTimestep(Timestep timeDelta)
    {
        Show();
        country = GameState.CurrentCountryState;
        timeSinceShown = 0;
        hasSentNoFill = false;
        HasAlreadyBeingGiven = false;
        // The popup keeps its own clone, because the bonus and EndWelcome read it long after the
        // caller has moved on.
        absence = timeDelta.Clone();

        timeLabel.text = Roughly(timeDelta.Seconds).ToReadableString();
        // An absence of exactly the maximum shows no note; it has to be longer, so that some of
        // the time went unpaid.
        limitNote.Active = timeDelta.Seconds > DefaultSettings.MaxSecondsIdleIncome;
        limitNote.SetText(
            "popup-idle-income-limit", ((double)DefaultSettings.MaxSecondsIdleIncome).ToDuration().ToReadableStringLong(1));
        locationTitle.text = EventManager.CurrentLocationEventSetting is { } row
            ? $"{row.Title} {LocalizationController.Format("label-earned")}"
            : LocalizationController.Format("popup-idle-income-location", country.Setting?.Name);
        cashIcon.Sprite = Money.CashIcon();
        Tweens.Value(this, 0, 1, CountUpSeconds, share => countedShare = share).Eased(Ease.OutCubic).Unscaled();
        // The income is already in the balance here, so this flight is display only and pays
        // nothing.
        if (country.HasCashInFlight)
            FlyCash();
    }

    public override void OnHide() => IdleIncomeManager.Instance.EndWelcome(CountryState, absence);

    /// <summary>
    /// After a bonus has been given, a press merely closes the window. Before that it starts the
    /// video, and the payment follows later in DoubleForVideo.
    /// </summary>
    public void DoubleClicked()
    {
        if (HasAlreadyBeingGiven)
            Hide();
        else
            watchButton.Watch();
    }

    public void GemTripleClicked()
    {
        if (HasAlreadyBeingGiven)
            return;
        // A false result means that nothing was bought: the player is offered gems, and the window
        // stays open with its bonus still unused, so the button can be pressed again.
        if (!IdleIncomeManager.Instance.TryBuyBonus(CountryState, TotalCollectValue))
        {
            LazyPurchase.OfferGems(DefaultSettings.IdleIncomeGemCost);
            return;
        }

        SoundManager.Play("Purchase-Store-Item");
        ShowBonus(DefaultSettings.IdleIncomeGemMultiplier);
    }

    /// <summary>
    /// The collect button does no more than hide the window, since the income was paid beforehand.
    /// The large figure is recomputed from countedShare, which is what makes it count up.
    /// </summary>
    protected override Widget Build() => new Window(WindowFrame.Large, "popup-idle-income-title") { Gap = 0 }.Holding(
        BuildStage(),
        new Widget().Tall(12),
        locationTitle,
        new Row { Gap = 6, Height = 62, Justify = Alignment.Center }.Holding(
            cashIcon,
            new NumberLabel(
                () => TotalCollectValue * countedShare, amount => amount.ToFigure(), TextStyles.Gain with { Size = 46 })),
        limitNote,
        new Row { Gap = 12, Padding = new Edges(0, 6, 0, 12) }.Holding(BuildVideoOption(), BuildGemOption()),
        new Row { Justify = Alignment.Center }.Holding(new TextButton(Tone.Green, "label-collect", Hide).Sized(232, 58)));

    protected override void OnUpdate()
    {
        timeSinceShown += FrameTime.Delta;
        // Limits the report to one per showing; ShowForTimestep rearms it.
        if (hasSentNoFill || !IsVisible || !HasNoVideo)
            return;
        // Set before the connection is checked, so an offline player sends nothing, even if the
        // connection returns during the same showing.
        hasSentNoFill = true;
        if (DeviceStateManager.IsConnectedToInternet)
            AdManager.Instance.Report("ads_nofill", AdPlacements.DoubleIdleIncome);
    }

    /// <summary>Keeps only the two largest units, so that a day away doesn't read "1d 1s".</summary>
    private static TimeSpan Roughly(double seconds)
    {
        // The unit is the smaller of the two that remain. 90,061 seconds are rounded down to whole
        // hours, 90,000, which reads as one day and one hour; 3,725 seconds become 3,720, one hour
        // and two minutes. Below an hour, just fractions of a second are dropped.
        int unit = seconds switch { >= 86400 => 3600, >= 3600 => 60, _ => 1 };
        return (Math.Floor(seconds / unit) * unit).ToDuration();
    }

    /// <summary>
    /// Called by the watch button when the video pays. The window may have been hidden by then, so
    /// this relies on the pinned country and absence and not on what is on screen.
    /// </summary>
    private void DoubleForVideo()
    {
        if (HasAlreadyBeingGiven)
            return;
        IdleIncomeManager.Instance.PayBonus(CountryState, TotalCollectValue, IdleIncomeManager.AdMultiplier);
        ShowBonus(IdleIncomeManager.AdMultiplier);
    }

    private void ShowBonus(double factor)
    {
        HasAlreadyBeingGiven = true;
        OverlayMessageManager.Say(
            CountryState.IsEvent ? "coin-collected" : "coins-collected-all-locations", factor, AdBoostOffer.PlaceName);
        FlyCash();
        // The player may have closed the window while the video ran, and hiding it a second time
        // would end the welcome twice.
        if (IsVisible)
            Hide();
    }

    /// <summary>The top bar only counts the money once it has arrived there.</summary>
    private void FlyCash()
    {
        DooberController?.DropCash(TotalCollectValue, default);
        // Runs even when there is no DooberController to animate the cash, so the top bar catches
        // up in either case.
        CoroutineManager.DoLater(CountryState.UpdateCash, CashLabelDelay);
    }

    private Stage BuildStage() => new Stage(Stage.Night).Tall(198).Holding(
    [
        .. Stars.Select(star => new Twinkle(star.Size).CenterAt(star.X, star.Y)),
        new Icon(Picture, 156).With(new CountrySpecificSprite()).Pin(Anchor.Center, 0, -12),
        new Pill(timeLabel, "icons/timer", Pill.Timer, iconSize: 30) { MinWidth = 124 }.Pin(Anchor.Bottom, 0, -13),
    ]);

    private Panel BuildVideoOption()
    {
        Panel option = BuildOption(
            () => IdleIncomeManager.AdMultiplier,
            () => HasNoVideo ? "popup-idle-income-no-video" : "popup-idle-income-tip1",
            watchButton.Tall(58));
        // Uses the same condition as the caption, so the gold tile and the promise of a video
        // disappear together.
        option.LookSource = () => HasNoVideo ? Panel.Tile : Panel.TileGold;
        return option;
    }

    /// <summary>
    /// Disabled while a video is pending: a gem purchase at that moment would set
    /// HasAlreadyBeingGiven, and DoubleForVideo would then pay nothing for the video that was
    /// watched.
    /// </summary>
    private Panel BuildGemOption() => BuildOption(
        () => DefaultSettings.IdleIncomeGemMultiplier,
        () => "popup-idle-income-tip2",
        new GemButton(() => DefaultSettings.IdleIncomeGemCost, GemTripleClicked)
        {
            Name = "Multiply for gems",
            Height = 58,
            EnabledWhen = () => !watchButton.IsWaiting,
        });

    /// <summary>
    /// Factor and caption are passed as functions and read again by the labels, so they follow
    /// later changes. A factor of 3 on an income of 1,000 shows x3 on the left and 3,000 on the
    /// right.
    /// </summary>
    private Panel BuildOption(Func<double> factor, Func<string> captionKey, params ReadOnlySpan<SceneObject> buttons) =>
        new Panel(Panel.Tile) { Gap = 2, Padding = new Edges(12, 10, 12, 18) }.Flexible().Holding(
            new Label(() => LocalizationController.GetText(captionKey()) ?? "", TextStyles.Small),
            new Row { Height = 44, Gap = 6, Padding = new Edges(6, 0) }.Holding(
                new NumberLabel(factor, value => $"x{value}", TextStyles.Figure with { Size = 32, Color = Palette.Base }),
                new Spacer(),
                new NumberLabel(
                    () => TotalCollectValue * factor(), amount => amount.ToFigure(), TextStyles.Figure with { Size = 21 })))
        .Holding(buttons);
}
