namespace Greenstack.Game;

/// <summary>
/// The blue button that offers a reward for a video. Until the answer has come it is grey, with a turning loading icon; a tap
/// then stops waiting for a video that doesn't come.
/// </summary>
public sealed class WatchButton : TextButton
{
    private const float IconSize = 38;

    private readonly VideoRequest request;
    private readonly Spinner spinner = new(28) { Active = false };

    /// <inheritdoc cref="VideoRequest(string, Action)"/>
    public WatchButton(string placement, Action onRewarded, string? textKey = "label-watch")
        : base(Tone.Blue, textKey, icon: "ui/sym-ad")
    {
        Pays = true;
        request = Add(new VideoRequest(placement, onRewarded));
        Icon.Sized(IconSize).AddChild(spinner.Pin(Anchor.Center));
        Clicked += Tapped;
    }

    /// <summary>What the screen does on a tap: it calls <see cref="Watch"/>, unless it has a reason to refuse.</summary>
    public required Action OnPress { get; init; }

    /// <inheritdoc cref="VideoRequest.SaysFailure"/>
    public bool SaysFailure { get => request.SaysFailure; set => request.SaysFailure = value; }

    /// <summary>Another reason to look busy, such as a video that is still being fetched.</summary>
    public Func<bool>? LoadingWhen { get; set; }

    /// <inheritdoc cref="VideoRequest.IsWaiting"/>
    public bool IsWaiting => request.IsWaiting;

    protected override bool LooksGrey => LooksBusy || base.LooksGrey;

    private bool LooksBusy => IsWaiting || LoadingWhen?.Invoke() == true;

    public void Watch() => request.Send();

    /// <summary>Stops waiting for a video that hasn't come.</summary>
    public void Withdraw() => request.Withdraw();

    protected override void Poll()
    {
        spinner.Active = LooksBusy;
        Icon.Color = spinner.Active ? Color.Transparent : Color.White;
        base.Poll();
    }

    private void Tapped()
    {
        if (IsWaiting)
            Withdraw();
        else
            OnPress();
    }
}
