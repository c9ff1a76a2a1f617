namespace Greenstack.Game;

/// <summary>Marks the widget of a screen on which flying goal points will land, in place of the goals button.</summary>
public sealed class GoalPointDooberTarget : Component;
