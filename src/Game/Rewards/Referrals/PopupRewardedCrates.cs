/*
 * Shows the player's invite code and, when crates apply, a row of referral crates over a progress
 * track. OnShow refreshes the crate list and the code, while Build sets up the layout, whose parts
 * read the current state through callbacks such as HasCrates and FriendsMissing. The static
 * members look up the referral rows in the settings, and the crate list takes its data from them
 * too.
 */
namespace Greenstack.Game;

/// <summary>The crates that invited friends earn, with the player's code and the way to share it.</summary>
public sealed class PopupRewardedCrates : BasePopup
{
    private const float TrackWidth = 420;

    private readonly ReferralCrateList CrateList = new();
    private readonly Bar track = new(Tone.Green, ReferralCrateList.Progress, isThin: true);
    private readonly UILabel codeLabel = new(TextStyles.Heading with { Size = 25 });
    private readonly UILocSheet RulesLabel = new(null, TextStyles.OnPaper(14)) { Wrap = true, Align = TextAlign.Left };

    public static ReferralRewardSetting[] GetAllReferralSettings => GameSettingsManager.FindFriendReferralCrates();

    /// <summary>
    /// Earned but unopened crates also keep the crate section visible when the backend isn't local.
    /// </summary>
    public static bool IsCrateUncollected =>
        Array.Exists(GetAllReferralSettings, static row => row is { IsUnlocked: true, IsCollected: false });

    /// <summary>Null when the player has enough friends for all of them.</summary>
    public static ReferralRewardSetting? GetNextCrate => Array.Find(GetAllReferralSettings, static row => !row.IsUnlocked);

    public void ShowRewards() => Show();

    public static void InviteClicked() => InviteManager.Instance.StartInviteFlow();

    public override void OnShow()
    {
        CrateList.Refresh();
        // The track runs from the middle of the first crate to the middle of the last, so it is
        // one crate's share shorter than the row: with 5 crates, 420 * 4/5 = 336. Max keeps an
        // empty list from dividing by zero.
        track.Width = TrackWidth * (1 - (1f / Math.Max(1, GetAllReferralSettings.Length)));
        ShowCode();
        InviteManager.Instance.GetInviteUrl(_ =>
        {
            // The link may arrive after the popup is gone, when its labels must not be touched.
            if (IsAlive)
                ShowCode();
        });
    }

    protected override Widget Build() => new Window(WindowFrame.Large, "popup-referrals-title").Holding(
        new Image(Panel.InsetDark).Tall(214).Holding(
            track.Pin(Anchor.Top, 0, 12 + ReferralCrateList.TrackY, Anchor.Center),
            new Row().Wide(TrackWidth).Pin(Anchor.Top, 0, 12).With(CrateList)).ShownWhen(HasCrates),
        new NumberLabel(FriendsMissing, DescribeNext, TextStyles.Figure).ShownWhen(HasCrates),
        new Panel { Gap = 8, Padding = new Edges(20, 12, 20, 16) }.Holding(
            new Row().Holding(new UILocSheet("popup-referrals-code") { Align = TextAlign.Left }.Flexible(), codeLabel),
            new Divider().ShownWhen(HasCrates),
            RulesLabel.ShownWhen(HasCrates),
            new UILocSheet("popup-referrals-simulated", TextStyles.Small) { Wrap = true, Align = TextAlign.Left }
                .ShownWhen(static () => AppSettings.Current.IsBackendLocal)),
        new TextButton(Tone.Green, "popup-referrals-invite", InviteClicked, "ui/sym-share") { TextSize = 23 }.Sized(280, 60));

    /// <summary>Only the local backend tells who has joined. Crates that were earned with it can still be opened.</summary>
    private static bool HasCrates() => AppSettings.Current.IsBackendLocal || IsCrateUncollected;

    /// <summary>
    /// With 3 friends and a next crate at 5, this gives 2. The next crate is still locked, so the
    /// difference is at least 1, and 0 can only mean that none is left.
    /// </summary>
    private static double FriendsMissing() =>
        GetNextCrate is { } next ? next.RequiredFriendCount - GameState.TotalReferralCount : 0;

    private static string DescribeNext(double friendsMissing) => LocalizationController.Format(
        friendsMissing switch
        {
            0 => "popup-allFirendCratesUnlocked",
            1 => "popup-nextFriendFreeCrate-one",
            _ => "popup-nextFriendFreeCrate-wData",
        },
        friendsMissing);

    private void ShowCode()
    {
        string code = InviteManager.Instance.CachedInviteCode ?? "";
        // The ellipsis stands in until a code is cached; the callback in OnShow then fills in both
        // labels.
        codeLabel.text = code.Length > 0 ? code : "…";
        RulesLabel.SetText("popup-inviteInfo1-wData", code);
    }
}
