namespace Greenstack.Game;

/// <summary>Destroys its object after some seconds of activity.</summary>
public sealed class DestroyAfterDelay(float delay) : AfterDelay(delay)
{
    protected override void Act() => Owner.Destroy();
}
