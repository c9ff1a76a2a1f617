namespace Greenstack.Game;

/// <summary>Moves an advisor's mouth for as long as a line takes to say.</summary>
public sealed class WendrikAnimationHelper(BustPuppet anim) : Component
{
    private double silentFrom;

    public bool Talking => FrameTime.RealNow < silentFrom;

    public void Talk(float seconds) => silentFrom = FrameTime.RealNow + seconds;

    protected override void OnUpdate() => anim.IsTalking = Talking;
}
