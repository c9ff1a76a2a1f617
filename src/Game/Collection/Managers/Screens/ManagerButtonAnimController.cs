namespace Greenstack.Game;

/// <summary>The little person on the HUD's button, who steps back while the managers can't be visited.</summary>
public sealed class ManagerButtonAnimController(Widget icon) : Component
{
    private const float AwayZoom = 0.8f;
    private const float Seconds = 0.3f;

    private Tween motion;

    public void Enter() => MoveTo(1, Ease.OutBack);

    public void Exit() => MoveTo(AwayZoom, Ease.InQuad);

    public void Idle()
    {
        motion.Kill();
        icon.Zoom = 1;
    }

    private void MoveTo(float zoom, Ease ease)
    {
        motion.Kill();
        motion = icon.TweenZoom(zoom, Seconds).Eased(ease);
    }
}
