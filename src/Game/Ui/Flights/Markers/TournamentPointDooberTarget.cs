namespace Greenstack.Game;

/// <summary>Marks the widget of the HUD or of a screen on which flying crowns will land.</summary>
public sealed class TournamentPointDooberTarget : Component;
