namespace Greenstack.Services;

/// <summary>Stands in for the ad network: a test video that takes real seconds, and an offerwall of made-up tasks.</summary>
public sealed class TestAdNetwork(string folder) : IAdNetwork
{
    public const double VideoSeconds = 15;

    private const string Refusal = "The test network was told to fail, or has no screen to show on.";

    private readonly BackendStore files = new(folder);

    public IAdListener? Listener { get; set; }

    public bool HasNoVideo
    {
        get;
        set
        {
            field = value;
            Listener?.VideoAvailabilityChangedEvent(!value);
        }
    }

    public bool HasNoOfferwall
    {
        get;
        set
        {
            field = value;
            Listener?.OfferwallAvailableEvent(!value);
        }
    }

    /// <summary>Videos and the offerwall seem to be available, but don't open, and credits can't be requested.</summary>
    public bool Fails { get; set; }

    /// <summary>Only shows what the game has passed on. Nothing is tracked either way.</summary>
    public bool HasConsent { get; private set; }

    /// <summary>Made up once, and never passed to anybody.</summary>
    public string AdvertiserId => field ??= files.Read("device", "id") ?? MakeAdvertiserId();

    public bool IsRewardedVideoAvailable => !HasNoVideo;

    public bool IsOfferwallAvailable => !HasNoOfferwall && Offerwall.HasOpenTasks;

    private TestOfferwall Offerwall { get => field ??= new TestOfferwall(this, files, "nobody"); set; }

    /// <summary>Provides this network and its switches to the current world.</summary>
    public void Install()
    {
        World.Provide<IAdNetwork>(this);
        Switchboard.Current.AddSwitch("No video", () => HasNoVideo, on => HasNoVideo = on);
        Switchboard.Current.AddSwitch("No offerwall", () => HasNoOfferwall, on => HasNoOfferwall = on);
        Switchboard.Current.AddSwitch("Ads fail", () => Fails, on => Fails = on);
    }

    public void Initialize(string appKey)
    {
    }

    public void SetUserId(string userId) => Offerwall = new TestOfferwall(this, files, userId);

    public void SetConsent(bool mayTrack) => HasConsent = mayTrack;

    /// <summary>The video runs with the game's frames, so it stops when they do.</summary>
    public void SetPaused(bool paused)
    {
    }

    public void ValidateIntegration() => Log.Info("Videos and the offerwall come from the local test network.");

    public void ShowRewardedVideo(string? placement)
    {
        if (Fails || HasNoVideo || World.Find<ITestAdScreens>() is not { } screens)
        {
            Listener?.RewardedVideoShowFailedEvent(Refusal);
            return;
        }

        Listener?.RewardedVideoAdOpenedEvent();
        screens.ShowVideo(new Video(this, placement));
    }

    public void ShowOfferwall(string placement)
    {
        if (Fails || HasNoOfferwall || World.Find<ITestAdScreens>() is not { } screens)
        {
            Listener?.OfferwallShowFailedEvent(Refusal);
            return;
        }

        Offerwall.Open();
        screens.ShowOfferwall(Offerwall);
    }

    public void RequestOfferwallCredits()
    {
        if (Fails)
            Listener?.GetOfferwallCreditsFailedEvent(Refusal);
        else
            Listener?.OfferwallAdCreditedEvent(new Dictionary<string, object> { ["credits"] = $"{Offerwall.TakeCredits()}" });
    }

    private string MakeAdvertiserId()
    {
        string id = Guid.NewGuid().ToString();
        files.TryWrite("device", "id", id);
        return id;
    }

    private sealed class Video(TestAdNetwork network, string? placement) : ITestVideo
    {
        private bool isClosed;

        public string? Placement => placement;

        public double Length => VideoSeconds;

        public double SecondsLeft { get; private set; } = VideoSeconds;

        public void Play(double seconds)
        {
            if (isClosed || SecondsLeft == 0)
                return;
            SecondsLeft = Math.Max(0, SecondsLeft - seconds);
            if (SecondsLeft == 0)
                network.Listener?.RewardedVideoAdRewardedEvent(placement);
        }

        public void Close()
        {
            if (isClosed)
                return;
            isClosed = true;
            network.Listener?.RewardedVideoAdClosedEvent();
        }
    }
}
