namespace Greenstack.Game;

/// <summary>
/// Shows the result of a coupon. It is paid when the reply arrives. Leaving
/// the screen, in whatever way, only starts the crate's show.
/// </summary>
public sealed class PopupCouponClaim : BasePopup
{
    private const string Loading = "Loading";
    private const string Claimed = "Claimed";
    private const string LimitReached = "LimitReached";
    private const string TitleKey = "popup-coupon-title";
    private const int MostInSight = 3;
    private const float WindowWidth = 440;

    private readonly TransformToggle views = new(Loading);
    private readonly UILocSheet codeLabel = new(null, TextStyles.OnPaper(15)) { MinSize = 10 };
    private readonly UILocSheet refusal = new("popup-coupon-refused", TextStyles.Figure);
    private readonly UILocSheet refusalReason = new("popup-coupon-refused-why", TextStyles.OnPaper(14)) { Wrap = true };
    private readonly CouponRewardList rewardList = new();
    private readonly ScrollView scroller;
    private (LootBoxSetting Box, List<LootDropData> Drops)? paidCrate;

    public PopupCouponClaim()
    {
        var tiles = new Row { Gap = 11, Justify = Alignment.Center, MinWidth = 388 };
        scroller = new ScrollView(tiles.With(rewardList), Axis.Horizontal) { ClipMargin = 6 };
    }

    public string CouponCode { get; private set; } = "";

    /// <summary>"Loading", "Claimed" or "LimitReached".</summary>
    public string? ShownView => views.activeContentName;

    /// <summary>It shows nothing yet that the player would want to read.</summary>
    public bool IsWaiting => ShownView == Loading;

    /// <summary>
    /// An earlier claim that is still waiting for its answer continues, since the backend may have granted it already.
    /// </summary>
    public void ShowForCoupon(string couponCode)
    {
        Show();
        views.Show(Loading);
        ShowPaidCrate();
        CouponCode = couponCode;
        CouponManager.Instance.Claim(couponCode);
    }

    /// <summary>Does nothing unless the screen is waiting for this code.</summary>
    /// <param name="wasAnswered">False if the backend couldn't be reached, so the code may still be good.</param>
    public void ShowRefusal(string code, bool wasAnswered)
    {
        if (!IsWaiting || CouponCode != code)
            return;
        refusal.SetText(wasAnswered ? "popup-coupon-refused" : "popup-connection-failed");
        refusalReason.SetText(wasAnswered ? "popup-coupon-refused-why" : "popup-coupon-unanswered");
        views.Show(LimitReached);
    }

    /// <summary>Ends the claim with its payment, and reopens the screen if it was closed while it waited.</summary>
    public void PayAndShow(string code, CouponClaimResult result)
    {
        ShowPaidCrate();
        codeLabel.SetText("popup-coupon-code", code);
        // List the rewards before they are paid, while a new strain still counts as one to unlock.
        rewardList.RefreshFromResult(result);
        LootBoxSetting box = result.GetRewardsLootBox();
        paidCrate = (box, CratePayout.Open(box));
        GameState.CouponClaims.Remove(code);
        views.Show(Claimed);
        // In a wider window part of the fourth tile can be seen, which shows that the row scrolls.
        scroller.ScrollEnabled = rewardList.Rewards.Count > MostInSight;
        (views.ActiveContentTransform as Widget)?.Width = scroller.ScrollEnabled ? WindowWidth + 56 : WindowWidth;
    }

    public void CollectRewards()
    {
        if (paidCrate is not null)
            Hide();
        else if (IsVisible)
            views.Show(LimitReached);
    }

    public override void OnHide() => ShowPaidCrate();

    protected override Widget Build() => new Widget().Stretch().With(views).Holding(
        View(Loading, WindowFrame.Large, new Widget().Tall(200).Holding(new Spinner(96).Pin(Anchor.Center))),
        View(
            Claimed,
            WindowFrame.Gold,
            codeLabel,
            scroller.Tall(158),
            new TextButton(Tone.Green, "label-collect", CollectRewards) { TextSize = 23 }.Sized(250, 60)),
        View(
            LimitReached,
            WindowFrame.Large,
            new Widget().Tall(122).Holding(
                new Icon("goods/envelope", 150) { Alpha = 0.6f }.Pin(Anchor.Center),
                new Icon("ui/badge-alert", 38).Pin(Anchor.Center, 58, -34)),
            refusal,
            refusalReason,
            new TextButton(Tone.Violet, "label-close", Hide).Sized(220, 56)));

    private static Window View(string name, WindowFrame frame, params ReadOnlySpan<SceneObject> content) =>
        new Window(frame, TitleKey) { Name = name, Width = WindowWidth, Active = name == Loading }.Holding(content);

    private void ShowPaidCrate()
    {
        if (paidCrate is not { } crate)
            return;
        paidCrate = null;
        popupController.Get<PopupCrateOpen>().ShowPaidBox(crate.Box, crate.Drops);
    }
}
