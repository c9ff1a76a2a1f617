namespace Greenstack.Game;

/// <summary>Switches its object off unless it is meant for the platform that the game reports.</summary>
public sealed class HideIfNotPlatform(string platform) : Component
{
    protected override void OnWake() => Owner.Active = platform == BuildInfoManager.Platform;
}
