namespace Greenstack.Game;

/// <summary>
/// One control's wish for a rewarded video. When the control goes away before a video has come, the wish goes with it;
/// a video that has begun pays whatever becomes of the control.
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

    /// <summary>Whether the player is told of a video that gave no reward.</summary>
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
