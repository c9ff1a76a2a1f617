namespace Greenstack.Game;

/// <summary>Switches its object off some seconds after each time it was switched on.</summary>
public sealed class DisableAfterDelay(float delay) : AfterDelay(delay)
{
    protected override void OnEnable() => Elapsed = 0;

    protected override void Act() => Owner.Active = false;
}
