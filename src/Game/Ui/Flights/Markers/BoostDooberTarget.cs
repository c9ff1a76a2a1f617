namespace Greenstack.Game;

/// <summary>Marks the widget of a screen on which flying boosts will land, in place of the store button.</summary>
public sealed class BoostDooberTarget : Component;
