namespace Greenstack.Game;

/// <summary>
/// The game's only access to the ad network. This half shows rewarded videos: it stops the game while one plays, pays the shops
/// for that time, and answers each request exactly once. Screens ask through a <see cref="WatchButton"/>.
/// </summary>
public sealed partial class AdManager : BaseGameManager<AdManager>, IAdListener
{
    private const string AdIdKey = "pelmar_ad_id";
    private const float RewardPollSeconds = 0.1f;
    private const int RewardPatienceSeconds = 5;
    private const float CounterCheckSeconds = 30;
    private const double CounterWindowSeconds = 86400;

    /// <summary>Null until the network has been started, and in a game without one.</summary>
    private IAdNetwork? network;
    private ViewPhase phase;
    private Action<bool>? rewardedVideoAdCallback;
    private string adViewSource = "";
    private bool wasRewardedThisView;
    private bool hasRewardedVideoReady;
    private double _timeAdStarted;
    private Routine? rewardWait;

    private enum ViewPhase
    {
        None,
        WaitingForVideo,
        Showing,
        WaitingForReward,
    }

    public bool HasRewardedVideoAd => hasRewardedVideoReady || network is { IsRewardedVideoAvailable: true };

    public bool IsVideoShowing => phase == ViewPhase.Showing;

    public long TimeLastRewardedVideoWatched
    {
        get => GameState.LastRewardedVideoWatched;
        set => GameState.LastRewardedVideoWatched = value;
    }

    public double TimeSinceRewardedVideoWatched => TimeManager.TimeSince(TimeLastRewardedVideoWatched);

    public string GetAdId() => network?.AdvertiserId ?? "";

    public void TrackingOptIn() => network?.SetConsent(true);

    public void TrackingOptOut() => network?.SetConsent(false);

    /// <summary>
    /// Shows a video as soon as there is one, and then tells <paramref name="adCallback"/> whether it earned the reward. The game
    /// is saved after a reward. A new request replaces one that hasn't been answered yet.
    /// </summary>
    public void ShowRewardedVideo(string source, Action<bool> adCallback)
    {
        // Otherwise the game would still be waiting for the last video's reward, and would end this view with that result.
        if (phase == ViewPhase.WaitingForReward)
            triggerRewardedVideoCallback(wasRewardedThisView);

        rewardedVideoAdCallback = adCallback;
        adViewSource = source;
        if (phase == ViewPhase.Showing)
            return;

        wasRewardedThisView = false;
        phase = ViewPhase.WaitingForVideo;
        if (HasRewardedVideoAd)
            StartVideo();
    }

    /// <summary>Whether this is the callback of the current request.</summary>
    public bool IsPending(Action<bool> adCallback) => ReferenceEquals(rewardedVideoAdCallback, adCallback);

    /// <summary>The view goes on and is counted, but no callback runs.</summary>
    public void CancelShowRewardedVideo() => rewardedVideoAdCallback = null;

    /// <summary>
    /// Withdraws a request for which no video has come, so that none starts out of the blue later. A
    /// video that has begun still pays.
    /// </summary>
    public void Withdraw(Action<bool> adCallback)
    {
        if (phase != ViewPhase.WaitingForVideo || !IsPending(adCallback))
            return;
        phase = ViewPhase.None;
        CancelShowRewardedVideo();
    }

    public void Pause() => FrameTime.Scale = 0;

    /// <summary>Lets the game run again, and pays every location for the time during which it stood still.</summary>
    public void Resume()
    {
        FrameTime.Scale = 1;
        TimeManager.Instance.IsTickSuspended = false;
        GameStateManager.LostFocusReason = AppBackgroundReason.Unknown;
        TimeManager.Instance.PassVideo(FrameTime.RealNow - _timeAdStarted);
    }

    /// <summary>A video that has earned its reward pays even if the player quits instead of closing it.</summary>
    public override void OnGameQuit()
    {
        if (phase == ViewPhase.Showing)
            RewardedVideoAdClosedEvent();
        if (phase == ViewPhase.WaitingForReward && wasRewardedThisView)
            triggerRewardedVideoCallback(true);
    }

    public void VideoAvailabilityChangedEvent(bool isAvailable)
    {
        hasRewardedVideoReady = isAvailable;
        if (isAvailable && phase == ViewPhase.WaitingForVideo)
            StartVideo();
    }

    public void RewardedVideoAdOpenedEvent() => Pause();

    public void RewardedVideoAdRewardedEvent(string? placement)
    {
        TimeLastRewardedVideoWatched = TimeManager.Time;
        wasRewardedThisView = phase is ViewPhase.Showing or ViewPhase.WaitingForReward;
    }

    public void RewardedVideoAdClosedEvent()
    {
        if (phase != ViewPhase.Showing)
            return;
        phase = ViewPhase.WaitingForReward;
        Resume();
        rewardWait = StartRoutine(WaitForReward());
    }

    public void RewardedVideoShowFailedEvent(string description)
    {
        if (phase != ViewPhase.Showing)
            return;
        string source = adViewSource;
        Resume();
        triggerRewardedVideoCallback(false);
        Report("ad_view_failed", source, ("error", description));
    }

    /// <summary>Sends an event about videos, with the player's counts of them.</summary>
    public void Report(string eventName, string source, params ReadOnlySpan<(string Name, object Value)> details)
    {
        Dictionary<string, object> parameters = new()
        {
            ["source"] = source,
            ["total_ads_viewed"] = GameState.TotalAdsViewed,
            ["ads_viewed_last24"] = GameState.TotalAdsViewedLast24,
        };
        foreach ((string name, object value) in details)
            parameters[name] = value;
        AnalyticsManager.Send(eventName, parameters);
    }

    protected override void OnStart()
    {
        if (World.Find<IAdNetwork>() is { } provided)
            StartRoutine(Initialize(provided));
    }

    protected override void OnApplicationPause(bool paused) => network?.SetPaused(paused);

    protected override void OnDestroy()
    {
        if (network?.Listener == this)
            network.Listener = null;
        if (phase == ViewPhase.Showing)
            FrameTime.Scale = 1;
    }

    private IEnumerator<Wait> Initialize(IAdNetwork provided)
    {
        yield return Wait.Until(() => GameStateManager.HasState);
        network = provided;
        network.Initialize(AppSettings.Current.AdAppKey);
        network.SetUserId(GameState.PlayerID);
        if (DefaultSettings.IsOfferwallEnabled)
            StartRoutine(CheckOfferwallCredits(FirstCreditCheckSeconds));
        if (DefaultSettings.RequirePrivacyAgreement <= 0 || GameState.HasAgreedToPrivacyPolicy)
            TrackingOptIn();
        else
            TrackingOptOut();
        network.ValidateIntegration();
        network.Listener = this;
        GameState.AddPlayerMetaData(AdIdKey, GetAdId());
        CallRepeatedly(CounterCheckSeconds, CounterCheckSeconds, RenewDailyCounter);
        VideoAvailabilityChangedEvent(network.IsRewardedVideoAvailable);
    }

    private void RenewDailyCounter()
    {
        if (TimerManager.IsTimerRunning(TimerIds.AD_VIEWS_24HR))
            return;
        GameState.TotalAdsViewedLast24 = 0;
        TimerManager.SetTimeLeft(TimerIds.AD_VIEWS_24HR, CounterWindowSeconds);
    }

    private void StartVideo()
    {
        phase = ViewPhase.Showing;
        _timeAdStarted = FrameTime.RealNow;
        TimeManager.Instance.IsTickSuspended = true;
        GameStateManager.LostFocusReason = AppBackgroundReason.VideoAd;
        if (!GameState.Options.MuteMusic)
            SoundManager.MuteMusic();
        if (!Owner.World.Try(() => network?.ShowRewardedVideo(adViewSource)))
            RewardedVideoShowFailedEvent("The network ran into a fault.");
    }

    private IEnumerator<Wait> WaitForReward()
    {
        yield return Wait.Seconds(RewardPollSeconds);

        // An absence during the video has yet to be paid, and would use up a boost that was granted before.
        yield return Wait.Until(() => !TimeManager.IsSyncing);
        long deadline = TimeManager.Time + RewardPatienceSeconds;
        while (!wasRewardedThisView && TimeManager.Time < deadline)
            yield return Wait.Seconds(RewardPollSeconds);
        rewardWait = null;
        triggerRewardedVideoCallback(wasRewardedThisView);
    }

    private void triggerRewardedVideoCallback(bool shouldGetReward)
    {
        // The view is cleared first, since its callback may request the next one.
        Action<bool>? callback = rewardedVideoAdCallback;
        string source = adViewSource;
        rewardedVideoAdCallback = null;
        phase = ViewPhase.None;
        rewardWait?.Stop();
        if (!GameState.Options.MuteMusic)
            SoundManager.PlayMusic();

        if (shouldGetReward)
            Owner.World.Try(() => CountView(source));
        Owner.World.Try(() => callback?.Invoke(shouldGetReward));
        TimeLastRewardedVideoWatched = TimeManager.Time;
        GameEvents.Trigger_AdViewed(source);
        if (shouldGetReward)
            GameStateSaveManager.Instance.Save();
    }

    private void CountView(string source)
    {
        GameState.TotalAdsViewed++;
        GameState.TotalAdsViewedLast24++;
        string location = GameState.CurrentLocationId;
        float multiplier = GlobalAdBoostManager.Instance.ActiveProfitMultiplier(location);
        Report("ad_view", source, ("location", location), ("location_ad_multiplier", multiplier));
        AdjustController.InstanceOrNull?.TrackAdView(GameState.TotalAdsViewed);
    }
}
