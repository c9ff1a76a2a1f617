/*
 * Lets the player decide how a simulated sign-in ends. Ask fills in the widgets and stores the
 * caller's callback, with the outcome preset to Cancelled. The succeed and fail buttons go through
 * End, which records the choice and hides the popup, and OnHide then hands the outcome to the
 * callback. Reporting from OnHide gives a close without a choice an answer too.
 */
namespace Greenstack.Game;

/// <summary>The simulated sign-in, where the player chooses how it ends. Closing it in any other way cancels.</summary>
public sealed class PopupTestSignIn : BasePopup
{
    /// <summary>The same head as in the simulated account's picture.</summary>
    private const string AccountHead = "people/manager-07-portrait";

    /// <summary>
    /// The window, emblem and label are created with the popup and not in Build, so that Ask can
    /// fill them in through these fields.
    /// </summary>
    private readonly Window window = NoticeParts.Window(null);
    private readonly RoundButton emblem = new(RoundButton.Event, "ui/sym-gamepad", size: 88) { BlocksRays = false };
    private readonly UILabel accountLabel = new(TextStyles.Name) { Align = TextAlign.Left };
    private Action<SignInOutcome>? onChosen;
    private SignInOutcome outcome;

    public PopupTestSignIn()
    {
        Entrance = PopupEntrance.Fade;
        // Hiding without a choice counts as cancelling, so a stray tap mustn't do it.
        TapAnywhereToHide = false;
    }

    public static string NameOf(SignInService service) => service == SignInService.Facebook ? "Facebook" : "Play Games";

    public static string SymbolOf(SignInService service) =>
        service == SignInService.Facebook ? "ui/sym-friends" : "ui/sym-gamepad";

    /// <summary>
    /// Resets the outcome as well as the callback, so a choice from an earlier request can't be
    /// reported for this one.
    /// </summary>
    public void Ask(SignInService service, string accountName, Action<SignInOutcome> onChosen)
    {
        this.onChosen = onChosen;
        outcome = SignInOutcome.Cancelled;
        window.Title.text = NameOf(service);
        accountLabel.text = accountName;
        emblem.SetSprite(service == SignInService.Facebook ? RoundButton.Gift : RoundButton.Event);
        emblem.Icon.SetSprite(SymbolOf(service));
    }

    public override void OnHide()
    {
        // The field is cleared before the call, so that a second hide reports nothing and a
        // callback that calls Ask again keeps its new registration.
        Action<SignInOutcome>? callback = onChosen;
        onChosen = null;
        callback?.Invoke(outcome);
    }

    protected override Widget Build() => new Widget().Stretch().Holding(
        new Image("ui/backdrop-rare") { KeepsProportions = false }.Stretch(),
        new Rays(1300) { Alpha = 0.25f }.Pin(Anchor.Center),
        new Image("ui/stripes").Pin(Anchor.Top),
        new Image("ui/stripes").Pin(Anchor.Bottom),
        new UILocSheet("popup-signin-title", TextStyles.Title with { Size = 36 }) { MaxWidth = 500 }.CenterAt(270, 114),
        new UILocSheet("popup-signin-notice", TextStyles.Outlined(15, Palette.DarkOutline)) { MaxWidth = 510 }.CenterAt(270, 155)
            .ShownWhen(static () => AppSettings.Current.IsBackendLocal),
        BuildWindow().Pin(Anchor.Center, 0, 10));

    /// <summary>
    /// The cancel button carries only HidePopupButton and never calls End, so the outcome stays at
    /// the Cancelled that Ask set.
    /// </summary>
    private Window BuildWindow()
    {
        window.HasCloseButton = false;
        var head = new Avatar(54);
        head.Show(AccountHead);
        var madeUp =
            new UILocSheet("popup-signin-account", TextStyles.Small) { Align = TextAlign.Left, color = Palette.QuietText };
        Column account = new Column { Gap = 2, Justify = Alignment.Center }.Holding(accountLabel, madeUp);
        return window.Holding(
            new Stage().Tall(140).Holding(
                new Icon("brand/icon-256", 88).CenterAt(92, 70),
                new Icon("icons/link", 54).Pin(Anchor.Center),
                emblem.CenterAt(280, 72)),
            new Panel().Tall(78).Holding(new Row { Gap = 14 }.Holding(head, account.Flexible())),
            new UILocSheet("popup-signin-question", NoticeParts.Prompt).Tall(32),
            new TextButton(Tone.Green, "popup-signin-succeed", () => End(SignInOutcome.Succeeded), "ui/sym-check").Tall(60),
            new Row { Gap = 12 }.Holding(
                new TextButton(Tone.Violet, "popup-signin-cancel").Tall(54).Flexible().With(new HidePopupButton()),
                new TextButton(Tone.Red, "popup-signin-fail", () => End(SignInOutcome.Failed)).Tall(54).Flexible()));
    }

    /// <summary>
    /// The outcome has to be stored before Hide, because OnHide reads it.
    /// </summary>
    private void End(SignInOutcome chosen)
    {
        outcome = chosen;
        Hide();
    }
}
