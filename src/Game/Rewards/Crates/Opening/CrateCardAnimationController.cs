namespace Greenstack.Game;

/// <summary>The flight of a crate's card. While the lid shuts, the card also leaves, to make room for the next.</summary>
public sealed class CrateCardAnimationController : SingleCardAnimationController
{
    private static readonly Vector2 WayOut = new(-330, 60);

    private float? leavingTime;

    public event Action? OnCardInPlaceEvent;

    public bool IsLeaving => leavingTime is not null;

    public void Leave() => leavingTime ??= 0;

    /// <summary>Called when the lid has shut and the card is gone.</summary>
    public void ACE_ChestClosed()
    {
        leavingTime = null;
        if (IsCardInPlace)
            Owner.FindAbove<PopupCrateOpen>()?.SetNextCardToShow();
    }

    public override void Restart()
    {
        base.Restart();
        leavingTime = null;
    }

    protected override void OnCardInPlace()
    {
        base.OnCardInPlace();
        OnCardInPlaceEvent?.Invoke();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (leavingTime is not { } seconds)
            return;
        leavingTime = seconds + (float)FrameTime.Delta;
        float gone = Ease.InQuad.At(Math.Min(1, leavingTime.Value / AnimatorBoxConnector.CloseSeconds));
        Card.Offset = WayOut * gone;
        Card.Rotation = 16 * gone;
        Card.Alpha = 1 - gone;
        if (leavingTime >= AnimatorBoxConnector.CloseSeconds)
            ACE_ChestClosed();
    }
}
