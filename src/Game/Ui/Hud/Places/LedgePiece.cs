namespace Greenstack.Game;

/// <summary>A button of the ledge. It can be pressed over the ledge's whole height, and bounces in whenever it appears.</summary>
public abstract class LedgePiece : GameButton
{
    private const float BounceSeconds = 0.5f;

    protected LedgePiece(float width, Action? onClick)
        : base(onClick) => this.Sized(width, Ledge.BarHeight).With(new Entrance());

    /// <summary>The ledge's red dot, which is smaller than on the screens.</summary>
    public static Badge Shrunk(Badge badge, float x, float y)
    {
        badge.Zoom = 0.72f;
        return badge.CenterAt(x, y);
    }

    public void BounceIn()
    {
        this.KillTweens();
        Tweens.Value(this, 0.1f, 1, BounceSeconds, zoom => Zoom = zoom).Eased(Ease.OutBounce);
    }

    private sealed class Entrance : Component
    {
        protected override void OnEnable() => ((LedgePiece)Owner).BounceIn();
    }
}
