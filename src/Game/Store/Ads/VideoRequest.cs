namespace Greenstack.Game;

/// <summary>
/// One control's request for a rewarded video. If the control goes away before a video has come, so does the request. A video
/// that has begun pays whatever happens to the control.
/// </summary>
public sealed class VideoRequest : BaseComponent
{
    private readonly string placement;
    private readonly Action<bool> answer;

    /// <param name="placement">One of <see cref="AdPlacements"/>.</param>
    /// <param name="onRewarded">Gives the reward. It must not rely on its screen being open.</param>
    public VideoRequest(string placement, Action onRewarded)
    {
        this.placement = placement;
        answer = wasWatched =>
        {
            if (wasWatched)
                onRewarded();
            else if (SaysFailure)
                OverlayMessageManager.Say("there-was-problem-ad");
        };
    }

    /// <summary>Whether to tell the player when a video gave no reward.</summary>
    public bool SaysFailure { get; set; } = true;

    /// <summary>From the request until its answer.</summary>
    public bool IsWaiting => AdManager.Instance.IsPending(answer);

    public void Send()
    {
        if (!IsWaiting)
            AdManager.Instance.ShowRewardedVideo(placement, answer);
    }

    public void Withdraw() => AdManager.InstanceOrNull?.Withdraw(answer);

    protected override void OnDisable() => Withdraw();
}
