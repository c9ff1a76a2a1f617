namespace Greenstack.Engine;

/// <summary>A library that shows rewarded videos and an offerwall. It answers on the game's thread.</summary>
public interface IAdNetwork
{
    /// <summary>Who hears what the library has to tell; null while nobody does.</summary>
    IAdListener? Listener { get; set; }

    string AdvertiserId { get; }

    bool IsRewardedVideoAvailable { get; }

    bool IsOfferwallAvailable { get; }

    /// <summary>Starts rewarded videos and the offerwall, with rewards confirmed to the game and not to a server.</summary>
    void Initialize(string appKey);

    void SetUserId(string userId);

    void SetConsent(bool mayTrack);

    void SetPaused(bool paused);

    /// <summary>Has the library write what it does, and whether it is set up rightly, into the log.</summary>
    void ValidateIntegration();

    /// <summary>Answered either by "show failed", or by "opened", perhaps "rewarded", and "closed".</summary>
    void ShowRewardedVideo(string? placement);

    void ShowOfferwall(string placement);

    /// <summary>Asks what the player has earned on the offerwall since the last answer.</summary>
    void RequestOfferwallCredits();
}
