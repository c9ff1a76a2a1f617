namespace Greenstack.Game;

/// <summary>Hides the room's decoration, to make way for the frames around the tables.</summary>
public sealed class PlantingModeHider : ReplantVisibility;
