namespace Greenstack.Game;

/// <summary>Shows the player's gems.</summary>
public sealed class GemBalanceLabel : SpinValueLabel
{
    protected override void OnUpdate() => TargetValue = GameState.Gems;
}
