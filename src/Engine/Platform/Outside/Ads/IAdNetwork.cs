namespace Greenstack.Engine;

/// <summary>A library that shows rewarded videos and an offerwall. It answers on the game's thread.</summary>
public interface IAdNetwork
{
    /// <summary>Who is told what the library reports; null while nobody is.</summary>
    IAdListener? Listener { get; set; }

    string AdvertiserId { get; }

    bool IsRewardedVideoAvailable { get; }

    bool IsOfferwallAvailable { get; }

    /// <summary>Starts rewarded videos and the offerwall. Rewards are confirmed to the game, not to a server.</summary>
    void Initialize(string appKey);

    void SetUserId(string userId);

    void SetConsent(bool mayTrack);

    void SetPaused(bool paused);

    /// <summary>Makes the library log what it does, and whether it is set up correctly.</summary>
    void ValidateIntegration();

    /// <summary>The answer is either "show failed", or "opened", perhaps "rewarded", and "closed".</summary>
    void ShowRewardedVideo(string? placement);

    void ShowOfferwall(string placement);

    /// <summary>Asks what the player has earned on the offerwall since the last answer.</summary>
    void RequestOfferwallCredits();
}
