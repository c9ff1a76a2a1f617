namespace Greenstack.Engine;

/// <summary>What an <see cref="IAdNetwork"/> tells the game.</summary>
public interface IAdListener
{
    void VideoAvailabilityChangedEvent(bool isAvailable);

    void RewardedVideoAdOpenedEvent();

    /// <summary>May come before the video has closed, or some seconds after.</summary>
    void RewardedVideoAdRewardedEvent(string? placement);

    void RewardedVideoAdClosedEvent();

    void RewardedVideoShowFailedEvent(string description);

    void OfferwallAvailableEvent(bool isAvailable);

    void OfferwallOpenedEvent();

    void OfferwallClosedEvent();

    void OfferwallShowFailedEvent(string description);

    /// <summary>The gems earned stand under "credits", as a number or its text.</summary>
    void OfferwallAdCreditedEvent(IReadOnlyDictionary<string, object>? answer);

    void GetOfferwallCreditsFailedEvent(string description);
}
