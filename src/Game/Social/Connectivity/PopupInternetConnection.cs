/*
 * The popup is a small state machine around internetConnectionState, which only handleState
 * changes. Entering Checking starts a routine that fetches a page and ends by calling handleState
 * again with the outcome. The icon, spinner, headline and button read the state themselves, so a
 * change of state needs no further call to update them.
 */
namespace Greenstack.Game;

/// <summary>
/// Says that nobody answers, and retries by fetching a page from the content server. Only the cheat panel opens it.
/// </summary>
public sealed class PopupInternetConnection : BasePopup
{
    private const double CheckTimeout = 10;

    /// <summary>Without a network the check fails at once, which would make the button look dead.</summary>
    private const float ShortestCheckSeconds = 0.6f;

    private readonly UILocSheet explanation = NoticeParts.Explanation(null);

    public bool HideOnSuccess { get; set; } = true;

    public bool AutoPressButtonOnShow { get; set; }

    /// <summary>
    /// Runs before the popup hides, and also when HideOnSuccess is false.
    /// </summary>
    public Action? OnSuccessAction { private get; set; }

    public InternetConnectionState internetConnectionState { get; private set; }

    private bool IsChecking => internetConnectionState == InternetConnectionState.Checking;

    public void UIE_ReloadPressed() => handleState(InternetConnectionState.Checking);

    protected override Widget Build()
    {
        UILocSheet headline = NoticeParts.Headline("popup-connection-failed");
        headline.OnRefresh = () => headline.Alpha = internetConnectionState == InternetConnectionState.FinishedFailed ? 1 : 0;
        var reload = new TextButton(Tone.Green, "preload-retry", UIE_ReloadPressed, "ui/sym-refresh");
        return NoticeParts.Window("preload-offline-title").Holding(
            new Stage(Stage.Night).Tall(164).Holding(
                new Icon("icons/offline", 116).Pin(Anchor.Center).ShownWhen(() => !IsChecking),
                new Spinner(80).Pin(Anchor.Center).ShownWhen(() => IsChecking)),
            headline,
            explanation,
            NoticeParts.Foot(reload.ShownWhen(() => !IsChecking)));
    }

    protected override void OnStart()
    {
        ShowReason();
        if (AutoPressButtonOnShow)
            UIE_ReloadPressed();
        AnalyticsManager.Send("NoInternet_Popup_Called");
    }

    private void ShowReason() => explanation.SetText(DeviceStateManager.WhyNoAnswer("popup-connection-description"));

    private void handleState(InternetConnectionState newState)
    {
        internetConnectionState = newState;
        switch (newState)
        {
            case InternetConnectionState.Checking:
                StartRoutine(CheckInternetConnection());
                break;
            case InternetConnectionState.FinishedFailed:
                // The cause may have changed since the popup opened, for instance if the network
                // was lost meanwhile, so the text is chosen anew.
                ShowReason();
                break;
            case InternetConnectionState.FinishedCorrectly:
                OnSuccessAction?.Invoke();
                if (HideOnSuccess)
                    Hide();
                break;
        }
    }

    private IEnumerator<Wait> CheckInternetConnection()
    {
        // Stays null without a network. The wait below then counts it as done, and its missing
        // status counts as a failure.
        WebRequest? request = DeviceStateManager.IsConnectedToInternet
            ? Web.Current.Get(AppSettings.Current.ContentUrl(InAppBrowser.HelpPath), CheckTimeout)
            : null;
        // The request is made before this wait, so the two times overlap instead of adding up: an
        // answer after 0.2 seconds shows at 0.6, one after 3 seconds at about 3.
        yield return Wait.RealSeconds(ShortestCheckSeconds);
        yield return Wait.Until(() => request?.IsDone ?? true);
        // Only a status from 200 to 299 counts as reached, so a 404 fails although a server did
        // answer.
        bool wasReached = request?.Status is >= 200 and < 300;
        handleState(wasReached ? InternetConnectionState.FinishedCorrectly : InternetConnectionState.FinishedFailed);
    }
}
