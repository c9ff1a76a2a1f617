namespace Greenstack.Game;

/// <summary>Marks the widget of a screen on which flying Elixir will land, in place of the top bar.</summary>
public sealed class TokinDooberTarget : Component;
