namespace Greenstack.Game;

/// <summary>
/// Asks for consent to the privacy policy and the terms. If the player closes it, nothing is
/// recorded and the next start asks again.
/// </summary>
public sealed class PopupPrivacyAgreement : BasePopup
{
    /// <summary>The design data asks for consent, and the player hasn't given it for this version of the policy.</summary>
    public static bool IsDue => DefaultSettings.RequirePrivacyAgreement > 0
        && !(GameState.HasAgreedToPrivacyPolicy
            && GameState.PrivacyAgreementConsentVersion == DefaultSettings.PrivacyPolicyVersion);

    public void OkPressed()
    {
        Hide();
        string version = DefaultSettings.PrivacyPolicyVersion;
        GameState.PrivacyAgreementConsentTs = TimeManager.Time;
        GameState.PrivacyAgreementConsentVersion = version;
        AnalyticsManager.Send("privacy_consent", new() { ["doc_version"] = version });
        AnalyticsManager.SetUserProperty("privacy_consent", $"v{version}:{GameState.PrivacyAgreementConsentTs}");
        AdManager.Instance.TrackingOptIn();
    }

    public void ViewPrivacyPolicy() => InAppBrowser.Open(DefaultSettings.PrivacyPolicyUrl);

    public void ViewToS() => InAppBrowser.Open(DefaultSettings.TermsOfServiceUrl);

    protected override Widget Build() => NoticeParts.Window("popup-privacy-title").Holding(
        new Stage().Tall(164).Holding(
            new Widget { Clips = true }.Stretch(2).Holding(NoticeParts.Advisor("pell", 0.54f).CenterAt(116, 222)),
            new Icon("icons/privacy", 108).CenterAt(268, 84)),
        NoticeParts.Headline("popup-privacy-headline"),
        NoticeParts.Explanation("popup-privacy-description"),
        new TextButton(Tone.Violet, "page-terms-title", ViewToS, "ui/sym-list") { TextSize = 17 }.Tall(48),
        new TextButton(Tone.Violet, "page-privacy-title", ViewPrivacyPolicy, "ui/sym-shield") { TextSize = 17 }.Tall(48),
        NoticeParts.Foot(new TextButton(Tone.Green, "popup-privacy-agree", OkPressed)));
}
