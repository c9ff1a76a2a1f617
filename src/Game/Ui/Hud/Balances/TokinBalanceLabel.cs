/*
 * Sets the target to the Elixir owned minus milestone Elixir still in flight.
 */
namespace Greenstack.Game;

/// <summary>Shows the player's Elixir.</summary>
public sealed class TokinBalanceLabel : SpinValueLabel
{
    protected override void OnUpdate() => TargetValue = GameState.Tokins - (DooberController?.MilestoneTokinsInFlight ?? 0);
}
