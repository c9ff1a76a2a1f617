/*
 * Below the profile, one area shows the friend list, an empty state, a spinner or an error, and
 * ShowArea switches between them by name. Opening the popup draws the friends already in the game
 * state, without asking the backend. RefreshFromServer does ask, through FriendStateManager, and
 * friendRequestResult then redraws from the game state or shows the error. The manager's update
 * event ends in the same method, so queries started elsewhere refresh an open popup too.
 */
namespace Greenstack.Game;

/// <summary>The player's profile, their friends, and what these add to the profit.</summary>
public sealed class PopupSocial : BasePopup
{
    /// <summary>
    /// These four names tie the areas to ShowArea: each is given to a child in BuildFriendArea, and
    /// the toggle finds it by that name.
    /// </summary>
    private const string FriendList = "Friend-List";
    private const string NoFriends = "No-Friends";
    private const string Loading = "Loading";
    private const string FriendError = "Friend-Error";
    /// <summary>
    /// Also used for the window's lower padding and the notice's position, so the three move
    /// together if it changes.
    /// </summary>
    private const float BarHeight = 92;

    private readonly ProfileCard profile = new();
    private readonly TransformToggle FriendListToggle = new();
    private readonly Column FriendListRoot = new() { Gap = 10, Padding = new Edges(0, 0, 0, 30) };
    private readonly Panel FriendBoostInfo = new(Panel.InsetViolet) { Height = 92, Padding = new Edges(12, 0) };
    private readonly UILabel FriendCountLabel = new(TextStyles.Outlined(24, Palette.DarkOutline));
    private readonly UILabel PerFriendBonusLabel = new(TextStyles.OnDark with { Size = 20, Color = Palette.QuietOnDark });
    private readonly UILocSheet FriendBonusLabel = new(null, TextStyles.Outlined(24, Palette.DarkOutline));
    private readonly UILabel tooltipText = new(TextStyles.OnDark with { LineSpacing = 1.35f }) { Align = TextAlign.Left };
    private readonly TooltipComponent tooltip = new();

    public PopupSocial()
    {
        ShowTopBar();
        HideTooltipsOnShow = false;
    }

    public override float FootHeight => BarHeight;

    /// <summary>If a referral crate is waiting, it is offered on top.</summary>
    public void ShowSocialPopup()
    {
        Show();
        if (PopupRewardedCrates.IsCrateUncollected)
            ShowInviteFriendPopup();
    }

    public override void OnShow() => RefreshFromLocalFriendData();

    /// <summary>
    /// Reads only what the game state holds, so it works offline. The rows are rebuilt before the
    /// area is chosen, while the list may still be hidden.
    /// </summary>
    public void RefreshFromLocalFriendData()
    {
        RefreshFriendListItems();
        profile.Refresh();
        int count = FriendStateManager.Instance.FriendCount;
        ShowArea(count > 0 ? FriendList : NoFriends);
        FriendCountLabel.text = $"{count}";
        PerFriendBonusLabel.text = $"x{LocalizationController.Format("label-percent", DefaultSettings.FriendProfitBoost)} =";
        FriendBonusLabel.SetText("label-profit-wData", count * DefaultSettings.FriendProfitBoost);
    }

    /// <summary>
    /// The spinner stays until friendRequestResult replaces it with the list, the empty state or
    /// the error, whose button comes back here.
    /// </summary>
    public void RefreshFromServer()
    {
        ShowArea(Loading);
        FriendStateManager.Instance.QueryForFriendState(friendRequestResult);
    }

    /// <summary>
    /// Fetched hidden, because ShowInvitePopup shows it itself and then clears and selects the
    /// field.
    /// </summary>
    public void AddFriendClicked() => popupController.Get<PopupAddFriend>(ePopupAppeareance.SHOW_BUT_HIDDEN).ShowInvitePopup();

    public void ShowInviteFriendPopup() => popupController.Get<PopupRewardedCrates>().ShowRewards();

    /// <summary>
    /// Opens the tooltip below a counter. All counters share one, outside the list, which would otherwise cut it off.
    /// </summary>
    public void Explain(Widget counter, string text)
    {
        tooltipText.text = text;
        // ScreenRect counts upwards from the bottom of the screen but the tooltip is placed from
        // the top, hence the subtraction: with a height of 800 and a bottom edge at 500, it starts
        // at 800 - 500 + 6 = 306 from the top.
        Rect place = counter.ScreenRect;
        ((Widget)tooltip.Owner).At(place.Right + 8, Screen.Height - place.Bottom + 6, Anchor.TopRight);
        tooltip.Show();
    }

    protected override Widget Build()
    {
        FriendBonusLabel.color = Palette.GainOnDark;
        Row bonus = new Row { Gap = 10, Justify = Alignment.Center }.Holding(
            new Icon("icons/friends", 42), FriendCountLabel, PerFriendBonusLabel, FriendBonusLabel,
            new Icon("icons/cash-up", 40));
        var limits = new UILocSheet("permanent-offer-counts", TextStyles.OnDark with { Size = 13.5f }) { Wrap = true };
        // The lower padding of 92 + 10 = 102 keeps the content clear of the bar, which lies over
        // the window instead of inside it.
        Window window = new Window(WindowFrame.Full, "popup-social-title") { Padding = new Edges(14, 84, 14, BarHeight + 10) }
            .Holding(profile, BuildFacebookRow(), FriendBoostInfo.Holding(bonus, limits), BuildFriendArea().Flexible());
        Panel hint = new Panel(TooltipComponent.Look).Holding(
            tooltipText, new Image("ui/tooltip-tail") { Rotation = 180 }.Pin(Anchor.TopRight, -46, -6, Anchor.Center));
        return new Widget().Stretch().Holding(window, BuildSimulatedNotice(), BuildBar(), hint.At(0, 0).With(tooltip));
    }

    protected override void OnStart()
    {
        Listen(FacebookManager.Instance.OnLogin, RefreshFromServer);
        Listen(FacebookManager.Instance.OnLogOut, RefreshFromServer);
        Listen(FacebookManager.Instance.OnLoginFailed, () => OverlayMessageManager.Say("facebook-failed"));
        // The event is raised only when a list was replaced, so success is certain here. An hourly
        // query that fails leaves the shown list alone.
        Listen(FriendStateManager.Instance.OnFriendsUpdated, () => friendRequestResult(wasSuccess: true));
    }

    private static Panel BuildFacebookRow()
    {
        Column words = new Column { Gap = 3, Justify = Alignment.Center }.Holding(
            new Label(PopupTestSignIn.NameOf(SignInService.Facebook), TextStyles.Name) { Align = TextAlign.Left },
            new UILocSheet("popup-social-facebook", TextStyles.Small) { Align = TextAlign.Left, Wrap = true });
        // The condition is read from FacebookManager, so the row disappears after a login without
        // a call from this popup.
        return new Panel { Height = 82, Padding = new Edges(12, 4, 12, 8) }
            .ShownWhen(static () => !FacebookManager.IsConnected).Holding(
            new Row { Gap = 12 }.Holding(
                new Image(RoundButton.Gift).Wide(48).Holding(new Icon("ui/sym-friends", 28).Pin(Anchor.Center, 0, -2)),
                words.Flexible(),
                new FacebookButton("popup-settings-connect").Sized(194, 52)));
    }

    private static TextButton BarButton(Tone tone, string textKey, Action onClick, string icon)
    {
        var button = new TextButton(tone, textKey, onClick, icon) { TextSize = 21 };
        button.Icon.Sized(38);
        return button.Sized(250, 60);
    }

    private static Panel Paper(string name) => new Panel("ui/paper") { Gap = 8 }.Named(name).Stretch();

    private static Panel BuildEmptyState()
    {
        var saying = new UILocSheet("popup-social-empty-saying", TextStyles.Name with { Size = 18 }) { Wrap = true };
        // Three empty seats, drawn as locked cards with a faint person on each.
        Row seats = new Row { Gap = 10 }.Holding([.. Enumerable.Range(0, 3).Select(_ =>
            new Image("cards/sub-locked").Holding(new Icon("ui/sym-person", 36) { Alpha = 0.6f }.Pin(Anchor.Center, 0, -2)))]);
        UILocSheet description = NoticeParts.Explanation(null);
        // Set separately because the text takes the boost per friend as an argument.
        description.SetText("popup-social-empty-description", DefaultSettings.FriendProfitBoost);
        return Paper(NoFriends).Holding(
            new Stage(raysSize: 720).Flexible().Holding(
                NoticeParts.Advisor("wendrick", 0.62f).Pin(Anchor.BottomLeft, 112, -2),
                new Panel("ui/bubble-left") { Width = 246, MinHeight = 92 }.Holding(saying).Pin(Anchor.BottomRight, -20, -160),
                seats.Pin(Anchor.BottomRight, -24, -40)),
            new UILocSheet("popup-social-empty", TextStyles.Heading).Tall(44),
            description,
            new Widget().Tall(8));
    }

    /// <summary>
    /// The four areas lie on top of each other and fill the same space, so the toggle must leave
    /// just one of them visible.
    /// </summary>
    private Widget BuildFriendArea() => new Widget().With(FriendListToggle).Holding(
        new ScrollList(FriendListRoot).Named(FriendList).Stretch(),
        BuildEmptyState(),
        Paper(Loading).Holding(new Spinner(72)),
        Paper(FriendError).Holding(
            new Icon("icons/offline", 110),
            NoticeParts.Explanation("popup-social-error"),
            NoticeParts.Foot(new TextButton(Tone.Green, "preload-retry", RefreshFromServer, "ui/sym-refresh"))));

    private Image BuildSimulatedNotice()
    {
        var words = new UILocSheet("popup-social-simulated", TextStyles.OnDark with { Size = 13.5f });
        // The offset is 6 - 92 = -86, so the stripes end 86 above the screen's lower edge and
        // overlap the bar by 6.
        return new Image("ui/stripes").Pin(Anchor.Bottom, 0, 6 - BarHeight)
            .Holding(new Pill(words).Tall(24).Pin(Anchor.Center, 0, -1))
            .ShownWhen(() => AppSettings.Current.IsBackendLocal && FriendBoostInfo.Active);
    }

    /// <summary>
    /// The buttons are 250 wide: the first runs from 14 to 264 and the second starts at 276, which
    /// leaves a gap of 12. A wider button in BarButton needs new positions here.
    /// </summary>
    private Widget BuildBar() => new Widget { CatchesPointer = true }.Sized(Screen.Width, BarHeight).Pin(Anchor.Bottom).Holding(
        new Image("hud/nav-bar").Pin(Anchor.Bottom),
        BarButton(Tone.Violet, "popup-social-invite", ShowInviteFriendPopup, "icons/gift").At(14, 18)
            .Holding(new Badge(SocialButtonController.HasNews)),
        BarButton(Tone.Green, "popup-social-add", AddFriendClicked, "icons/invite").At(276, 18));

    private void RefreshFriendListItems()
    {
        // Inactive rows must be included, since the list is hidden while the spinner or the error
        // shows. Rows missed here would stay, and their friends would appear twice.
        FriendListRoot.FindAllBelow<PopupSocialFriend>(includeInactive: true).ForEach(row => row.DestroyNow());
        foreach (FriendState friend in GameState.Friends ?? [])
            FriendListRoot.AddChild(new PopupSocialFriend(friend));
    }

    private void friendRequestResult(bool wasSuccess)
    {
        // The reply may come after the popup was closed or destroyed. Nothing is lost by ignoring
        // it, since OnShow draws from the game state again.
        if (!IsAlive || !IsVisible)
            return;
        if (wasSuccess)
            RefreshFromLocalFriendData();
        else
            ShowArea(FriendError);
    }

    private void ShowArea(string name)
    {
        FriendListToggle.Show(name);
        // The boost figures belong to the list alone. BuildSimulatedNotice also reads this flag,
        // so its notice comes and goes with the list.
        FriendBoostInfo.Active = name == FriendList;
    }
}
