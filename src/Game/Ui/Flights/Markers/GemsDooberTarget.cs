namespace Greenstack.Game;

/// <summary>Marks the widget of a screen on which flying gems will land, in place of the top bar.</summary>
public sealed class GemsDooberTarget : Component;
