namespace Greenstack.Game;

/// <summary>Marks the widget of a screen on which a flying crate will land, in place of the store button.</summary>
public sealed class CrateDooberTarget : Component;
