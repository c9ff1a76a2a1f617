/*
 * Shows a window with a swinging bell and two buttons, and passes a yes on to NotificationManager,
 * which asks the platform for permission. A no only hides the window.
 */
namespace Greenstack.Game;

/// <summary>
/// Asks whether the player wants reminders, before the system asks. Only the cheat panel opens it, since desktops don't ask.
/// </summary>
public sealed class PopupPnPrompt : BasePopup
{
    private const double RingPeriod = 2;
    private const double RingSeconds = 0.9;
    private const int SwingsPerRing = 3;
    private const float SwingDegrees = 12;

    public void YesClicked()
    {
        Hide();
        NotificationManager.Instance.RegisterForNotifications();
    }

    public void NoClicked() => Hide();

    protected override Widget Build()
    {
        var bell = new Icon("icons/bell", 124);
        bell.OnRefresh = () =>
        {
            // Runs from 0 to 1 during the first 0.9 seconds of each 2-second period, then stays at
            // 1 until the next one.
            double share = Math.Min(FrameTime.RealNow % RingPeriod / RingSeconds, 1);
            // Three full sine waves per ring: after 0.075 seconds the bell is a quarter wave in,
            // at 12 degrees. At share 1 the sine is back at practically zero, so the bell hangs
            // straight during the pause.
            bell.Rotation = SwingDegrees * (float)Math.Sin(share * SwingsPerRing * Math.Tau);
        };

        Window window = NoticeParts.Window("popup-settings-reminders");
        window.HasCloseButton = false;
        return window.Holding(
            new Stage(Stage.Of(RarityLevels.Legendary)).Tall(164).Holding(
                new Icon("goods/crate-1", 92).CenterAt(64, 90),
                bell.Pin(Anchor.Center),
                new Icon("ui/badge-alert", 32).CenterAt(232, 44),
                new Icon("icons/offer-gems", 84).CenterAt(310, 88)),
            NoticeParts.Headline("popup-reminders-headline"),
            NoticeParts.Explanation("popup-reminders-description"),
            new Row { Gap = 10, Padding = new Edges(0, 6, 0, 0) }.Holding(
                new TextButton(Tone.Violet, "popup-reminders-no").Tall(58).Flexible(2).With(new HidePopupButton(NoClicked)),
                new TextButton(Tone.Green, "popup-reminders-yes", YesClicked).Tall(58).Flexible(3)));
    }
}
