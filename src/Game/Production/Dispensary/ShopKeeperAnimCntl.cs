namespace Greenstack.Game;

/// <summary>The clerk's gestures: she waves when tapped, and cheers when a manager starts work.</summary>
public sealed class ShopKeeperAnimCntl(DispensaryTouchController touch) : BaseComponent
{
    private const float _playAnimOffset = 0.5f;
    private const float WaveSeconds = 0.6f;
    private const float CheerSeconds = 0.9f;

    private (string Clip, double Until) gesture;

    /// <summary>The clip that is interrupting her work, if any.</summary>
    public string? Gesture => FrameTime.Now < gesture.Until ? gesture.Clip : null;

    protected override void OnStart()
    {
        Listen(touch.OnTap, AnswerTap);
        Listen(GameEvents.OnManagerActivated, OnManagerActivated);
    }

    private void AnswerTap()
    {
        if (LocationState.Dispensary.Manager is { IsBoostActive: true })
            Cheer();
        else
            gesture = ("wave", FrameTime.Now + WaveSeconds);
    }

    private void OnManagerActivated(ManagerLocationState manager)
    {
        if (manager.Role is ManagerRoles.Dispensary or ManagerRoles.StockRoom)
            After(_playAnimOffset, Cheer);
    }

    private void Cheer() => gesture = ("celebrate", FrameTime.Now + CheerSeconds);
}
