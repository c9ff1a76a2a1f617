/*
 * Leads the player through a short dialogue of three pages that share one window: a question, then
 * one page for yes and one for no. TurnTo switches between them, and OnShow returns to the
 * question each time. The pages are built on first use and kept, so TurnTo can pick out the wanted
 * one by reference. The buttons on the two answer pages and the window's close button set
 * HasClickedReviewPopup, while yes and no alone leave it untouched.
 */
namespace Greenstack.Game;

/// <summary>
/// Asks whether the player enjoys the game: a yes leads to a review, a no to support. Once answered, it never comes back. A game
/// without a page in a store asks to be recommended instead, and one without a support address shows its help.
/// </summary>
public sealed class PopupRateUs : BasePopup
{
    private const float FadeSeconds = 0.15f;
    private const string SupportSource = "RateUs";

    private readonly Window window = new(WindowFrame.Large) { Width = 420 };
    /// <summary>
    /// These icons sit on the review page and are animated by onYesClicked, so both have to use the
    /// same instances.
    /// </summary>
    private readonly Icon[] stars =
    [
        new Icon("ui/star", 56).CenterAt(222, 132),
        new Icon("ui/star", 84).CenterAt(272, 96),
        new Icon("ui/star", 56).CenterAt(322, 132),
    ];

    private static bool HasStorePage => DefaultSettings.AndroidAppStoreUrl.Length > 0;

    private Widget PromptRoot => field ??= Page(
        Stage.Day, "wendrick", BustPuppet.DefaultMood, [new Icon("icons/rate", 118).CenterAt(272, 100)], "popup-rate-question",
        new TextButton(Tone.Violet, "popup-rate-no", onNoClicked).Tall(58).Flexible(),
        new TextButton(Tone.Green, "popup-rate-yes", onYesClicked).Tall(58).Flexible());

    private Widget ReviewRoot => field ??= Page(
        Stage.Of(RarityLevels.Legendary), "wendrick", "happy", stars, HasStorePage ? "popup-rate-review" : "popup-rate-recommend",
        HasStorePage
            ? Answer("popup-rate-write-review", OnReviewClicked, "ui/sym-heart")
            : Answer("popup-rate-tell-friend", RecommendClicked, "ui/sym-share"));

    /// <summary>
    /// SupportMail.IsAvailable is read when the page is first built; a later change no longer
    /// alters the picture, text or button.
    /// </summary>
    private Widget SupportRoot => field ??= Page(
        Stage.Of(RarityLevels.Rare), "pell", BustPuppet.DefaultMood,
        [new Icon(SupportMail.IsAvailable ? "icons/mail" : "icons/question", 118).CenterAt(272, 100)],
        SupportMail.IsAvailable ? "popup-rate-support" : "popup-rate-help",
        SupportMail.IsAvailable
            ? Answer("popup-rate-write-mail", () => SupportClicked(SupportSource), "ui/sym-mail")
            : Answer("popup-rate-read-help", HelpClicked, "ui/sym-question"));

    public override void OnShow()
    {
        GameState.TimeLastReviewPrompt = TimeManager.Time;
        // Raised before the report, so that starting from 0 the first showing is sent as
        // prompt_count 1. A click during that showing carries the same number.
        GameState.ReviewPromptCount++;
        Report("review_prompt_show");
        TurnTo(PromptRoot, "popup-rate-title");
    }

    public void onYesClicked()
    {
        TurnTo(ReviewRoot, "popup-rate-title-yes");
        for (int i = 0; i < stars.Length; i++)
        {
            stars[i].Zoom = 0;
            // Star i waits 0.15 * (i + 1) seconds, so the three start at 0.15, 0.3 and 0.45 and
            // the last is done at 0.75. The first sets off as the page's fade ends.
            Tweens.Sequence(stars[i]).AppendInterval(FadeSeconds * (i + 1))
                .Append(stars[i].TweenZoom(1, 0.3f).Eased(Ease.OutBack));
        }
    }

    public void onNoClicked() => TurnTo(SupportRoot, "popup-rate-title-no");

    public void OnReviewClicked()
    {
        Report("review_prompt_click");
        SystemBrowser.OpenOrApologise(DefaultSettings.AndroidAppStoreUrl);
        CloseRateUsPopup();
    }

    public void RecommendClicked()
    {
        Report("review_prompt_click");
        CloseRateUsPopup();
        InviteManager.Instance.StartInviteFlow();
    }

    public void HelpClicked()
    {
        CloseRateUsPopup();
        InAppBrowser.OpenHelp();
    }

    public void SupportClicked(string source)
    {
        // Set before the mail is tried, so it counts as an answer even if Write returns false; the
        // popup then stays open.
        GameState.HasClickedReviewPopup = true;
        if (SupportMail.Write(source))
            Hide();
    }

    /// <summary>This counts as an answer too. After the back key or a tap outside, the question may come again.</summary>
    public void CloseRateUsPopup()
    {
        GameState.HasClickedReviewPopup = true;
        Hide();
    }

    protected override Widget Build()
    {
        window.CloseButton.Clicked += CloseRateUsPopup;
        // The three pages are in the window together; TurnTo leaves one of them active.
        return window.Holding(PromptRoot, ReviewRoot, SupportRoot);
    }

    private static void Report(string eventName) =>
        AnalyticsManager.Send(eventName, new() { ["prompt_count"] = GameState.ReviewPromptCount });

    private static TextButton Answer(string textKey, Action onClick, string icon) =>
        new TextButton(Tone.Green, textKey, onClick, icon).Sized(280, 58);

    /// <summary>
    /// Stage, text and buttons are 200, 54 and 58 high on each page, so the layout keeps its height
    /// when the page turns.
    /// </summary>
    private static Column Page(
        string look, string advisor, string mood, Icon[] pictures, string textKey, params ReadOnlySpan<SceneObject> buttons)
    {
        Widget figure = new Widget { Zoom = 0.56f }.CenterAt(92, 244).With(new BustPuppet(advisor, mood));
        Stage stage = new Stage(look).Tall(200).Holding(
            new Widget { Clips = true }.Stretch(3).Holding(figure), new Twinkle(18).CenterAt(208, 30),
            new Twinkle(24).CenterAt(340, 30));
        return new Column { Gap = 10 }.Holding(
            stage.Holding(pictures),
            new UILocSheet(textKey, TextStyles.Name) { Wrap = true, Height = 54 },
            new Row { Gap = 10, Justify = Alignment.Center }.Holding(buttons));
    }

    private void TurnTo(Widget page, string titleKey)
    {
        window.Title.SetText(titleKey);
        foreach (Widget each in (ReadOnlySpan<Widget>)[PromptRoot, ReviewRoot, SupportRoot])
            each.Active = each == page;
        // Starting from 0 makes a page that was shown before fade in again, instead of staying at
        // full opacity.
        page.TweenFade(1, FadeSeconds).From(0).Unscaled();
    }
}
