using System.Runtime.InteropServices;

namespace Greenstack.Game;

/// <summary>The player's options, and ways to contact the developers.</summary>
public sealed class PopupSettings : BasePopup
{
    public const string FeedbackSource = "Feedback";

    private readonly UILocSheet PlayerIdLabel = new(null, TextStyles.Footnote);
    private readonly UILocSheet ConfigIdLabel = new(null, TextStyles.Footnote);
    private readonly UILocSheet BuildIdLabel = new(null, TextStyles.Footnote);
    private string? shownSettingID;

    // The first sign-in pays gems, and the player should see them arrive.
    public PopupSettings() => ShowGemsHUD = true;

    private static OptionsState Options => GameState.Options;

    private static string SettingID => GameSettingsManager.Settings.SettingID;

    private static bool AreRemindersOn => NotificationManager.Instance.IsRegistered && !Options.SilenceNotifications;

    public override void OnShow()
    {
        shownSettingID = SettingID;
        PlayerIdLabel.SetText("label-gameID-wData", $" {GameState.PlayerID}");
        ConfigIdLabel.SetText("label-configID-wData", $" {SettingID}");
        BuildIdLabel.SetText("label-buildVersion-wData", $" {BuildInfoManager.VersionString}");
    }

    public void ToggleMusic()
    {
        Options.MuteMusic = !Options.MuteMusic;
        if (Options.MuteMusic)
            SoundManager.MuteMusic();
        else
            SoundManager.PlayMusic();
        OverlayMessageManager.Say(Options.MuteMusic ? "popup-settings-muted-music" : "popup-settings-play-music");
    }

    public void ToggleSfx()
    {
        Options.MuteSfx = !Options.MuteSfx;
        OverlayMessageManager.Say(Options.MuteSfx ? "popup-settings-muted-fx" : "popup-settings-play-fx");
        SoundManager.MuteSfx(Options.MuteSfx);
    }

    public void ToggleNotifications()
    {
        if (!NotificationManager.Instance.IsRegistered)
        {
            NotificationManager.Instance.RegisterForNotifications();
            return;
        }

        Options.SilenceNotifications = !Options.SilenceNotifications;
        OverlayMessageManager.Say(Options.SilenceNotifications ? "mute-notifications" : "send-notifications");
    }

    public void LoadCloudSave()
    {
        popupController.Create<PopupCloudSave>();
        Hide();
    }

    public void RestorePurchasesClicked() => IAPManager.Instance.RestorePurchases();

    public void ProfileClicked() => popupController.Create<PopupChooseName>().ShowNamePopup("none", null);

    public void OpenLanguagePopup() => popupController.Create<PopupLanguage>();

    public void ViewPrivacyPolicy() => InAppBrowser.Open(DefaultSettings.PrivacyPolicyUrl);

    /// <summary>If there is no address for mail, this opens the help page.</summary>
    public void HelpClicked()
    {
        if (SupportMail.IsAvailable)
            SupportClicked("Help");
        else
            InAppBrowser.OpenHelp();
    }

    public void SupportClicked(string source)
    {
        if (SupportMail.Write(source) && source == FeedbackSource)
            GameState.HasClickedReviewPopup = true;
    }

    protected override Widget Build() => new Window(WindowFrame.Large, "popup-settings-title")
    {
        Gap = 12,
        MaxHeight = 860,
        Padding = new Edges(26, 56, 26, 30),
        Children =
        [
            BuildSwitches(),
            new CloudSavePanel(LoadCloudSave),
            BuildLanguage(),
            BuildButtons(),
            Link("popup-settings-restore", "ui/sym-refresh", RestorePurchasesClicked),
            new SocialPagesPanel(),
            BuildIds(),
        ],
    };

    protected override void OnStart()
    {
        Listen(FacebookManager.Instance.OnLogin, () => OverlayMessageManager.Say("facebook-connected"));
        Listen(FacebookManager.Instance.OnLoginFailed, () => OverlayMessageManager.Say("facebook-failed"));
    }

    protected override void OnUpdate()
    {
        // New design data may arrive while the screen is up.
        if (shownSettingID != SettingID)
            OnShow();
    }

    private static UILocSheet Caption(string textKey) => new(textKey, TextStyles.Name) { Align = TextAlign.Left };

    private static Row Entry(string face, string symbol, Widget words, Widget control) => new()
    {
        Gap = 11,
        Children = [new Image(face).Wide(46).Holding(new Icon(symbol, 27).Pin(Anchor.Center, 0, -2)), words.Flexible(), control],
    };

    private static Row SwitchEntry(string symbol, string textKey, Func<bool> isOn, Action toggle) =>
        Entry(RoundButton.Violet, symbol, Caption(textKey), new OnOffSwitch(isOn, toggle).Named(textKey)).Tall(54);

    private static Widget Rule() => new Widget { Height = 3, Padding = new Edges(57, 0, 2, 0) }.Holding(new Divider());

    private static TextButton Link(string textKey, string symbol, Action onClick) =>
        new(Tone.Violet, textKey, onClick, symbol) { TextSize = 17, Height = 50 };

    private Panel BuildSwitches() => new()
    {
        Gap = 0,
        Padding = new Edges(11, 4, 13, 6),
        Children =
        [
            SwitchEntry("ui/sym-music", "popup-settings-music", () => !Options.MuteMusic, ToggleMusic),
            Rule(),
            SwitchEntry("ui/sym-sound", "popup-settings-sounds", () => !Options.MuteSfx, ToggleSfx),
            Rule(),
            SwitchEntry("ui/sym-bell", "popup-settings-reminders", () => AreRemindersOn, ToggleNotifications),
        ],
    };

    private Row BuildLanguage()
    {
        var current = new Label(
            () => PopupLanguage.OwnNameOf(LocalizationController.CurrentLanguage), TextStyles.Name with { Size = 16 });
        return new Row
        {
            Padding = new Edges(8, 0, 0, 0),
            Children =
            [
                Caption("popup-language-title").Flexible(),
                new GameButton("ui/dropdown", OpenLanguagePopup).Named("Language").Sized(240, 42)
                    .Holding(current.At(16, 20, Anchor.Left)),
            ],
        };
    }

    private Grid BuildButtons() => new()
    {
        Gap = new Vector2(12, 8),
        Children =
        [
            Link("popup-name-title", "ui/sym-person", ProfileClicked),
            Link("popup-settings-help", SupportMail.IsAvailable ? "ui/sym-mail" : "ui/sym-question", HelpClicked),
            SupportMail.IsAvailable
                ? Link("popup-settings-feedback", "ui/sym-heart", () => SupportClicked(FeedbackSource))
                : Link("popup-settings-terms", "ui/sym-list", () => InAppBrowser.Open(DefaultSettings.TermsOfServiceUrl)),
            Link("popup-settings-privacy", "ui/sym-shield", ViewPrivacyPolicy),
        ],
    };

    private Column BuildIds() => new()
    {
        Gap = 1,
        Children =
        [
            PlayerIdLabel,
            new Row { Gap = 8, Justify = Alignment.Center }
                .Holding(ConfigIdLabel, new Label("·", TextStyles.Footnote), BuildIdLabel),
        ],
    };
}
