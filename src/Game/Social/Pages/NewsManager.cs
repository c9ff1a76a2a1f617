/*
 * Compares the "Last-Modified" of an address next to the news page with the version stored in the
 * game state, to tell whether there is news the player hasn't seen. OnStart begins a loop that
 * starts Check whenever the NEWS_CHECK timer isn't running, and Check leaves its result in
 * LatestNewsVersion. NewsButton reads that and stores it as seen. Messages from the page's buttons
 * arrive through InAppBrowser.OnPageMessage and are carried out in Browser_JsMessage.
 */
namespace Greenstack.Game;

/// <summary>Knows whether the news page has changed since the player saw it, and carries out what its buttons ask for.</summary>
public sealed class NewsManager : BaseGameManager<NewsManager>
{
    private const float SecondsBetweenLooks = 30;
    private const double CheckTimeout = 20;

    /// <summary>
    /// Set while Check runs, so that CheckForNews doesn't start a second request beside it.
    /// </summary>
    private bool isCheckingForNews;

    /// <summary>The page's "Last-Modified"; null during a check or after a failed one.</summary>
    public string? LatestNewsVersion { get; private set; }

    public string? LastNewsVersionSeen
    {
        get => GameState.LastNewsVersionSeen;
        set => GameState.LastNewsVersionSeen = value;
    }

    public string NewsUrl => DefaultSettings.NewsUrl;

    public string NewsUpdatedUrl => NewsUrl + ".updated";

    /// <summary>
    /// An unknown version counts as no news, so a failed check shows no dot. A HideNews above 0
    /// switches the dot off altogether.
    /// </summary>
    public bool HasUnseenNews =>
        !string.IsNullOrEmpty(LatestNewsVersion) && LatestNewsVersion != LastNewsVersionSeen && DefaultSettings.HideNews <= 0;

    public void CheckForNews()
    {
        if (!isCheckingForNews)
            StartRoutine(Check());
    }

    public void ShowNews() => InAppBrowser.Open(NewsUrl);

    public void HideBrowser() => InAppBrowser.Close();

    /// <summary>
    /// "shop", "strains" and "map" open those screens, and "appstore" opens the game's store page. "close" only closes the page.
    /// </summary>
    public void Browser_JsMessage(string message)
    {
        // Unknown messages end here, before the page is hidden. A story button without a message
        // sends "", so pressing it leaves the page open.
        if (message is not ("shop" or "strains" or "map" or "close" or "appstore"))
            return;
        HideBrowser();
        switch (message)
        {
            case "shop":
                StoreDoor.Open(PopupStoreGoToSelection.none);
                break;
            case "strains":
                PopupController?.Create<PopupStrains>();
                break;
            case "map":
                PopupController?.Create<PopupMap>();
                break;
            case "appstore":
                SystemBrowser.OpenOrApologise(DefaultSettings.AndroidAppStoreUrl);
                break;
        }
    }

    protected override void OnStart()
    {
        // Without this, time left on the timer would hold back the first check of the loop below.
        TimerManager.RemoveTimer(TimerIds.NEWS_CHECK);
        StartRoutine(CheckAtIntervals());
        Listen(InAppBrowser.OnPageMessage, Browser_JsMessage);
    }

    private IEnumerator<Wait> CheckAtIntervals()
    {
        while (true)
        {
            // The timer is only looked at every 30 seconds. If it runs out 1 second after a look,
            // the check starts about 29 seconds late.
            if (!TimerManager.IsTimerRunning(TimerIds.NEWS_CHECK))
            {
                CheckForNews();
                TimerManager.SetTimeLeft(TimerIds.NEWS_CHECK, DefaultSettings.NewsCheckInterval);
            }

            yield return Wait.Seconds(SecondsBetweenLooks);
        }
    }

    private IEnumerator<Wait> Check()
    {
        isCheckingForNews = true;
        // From here until a reply succeeds, HasUnseenNews is false. When the device is offline,
        // the version stays null until a later check.
        LatestNewsVersion = null;
        yield return Wait.NextFrame;
        if (DeviceStateManager.IsConnectedToInternet)
        {
            WebRequest request = Web.Current.Head(NewsUpdatedUrl, CheckTimeout);
            yield return request.UntilDone();
            LatestNewsVersion = request.Error is null ? request.Header("Last-Modified") : null;
        }

        isCheckingForNews = false;
    }
}
