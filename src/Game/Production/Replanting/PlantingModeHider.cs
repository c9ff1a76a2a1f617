namespace Greenstack.Game;

/// <summary>For the room's decoration, which makes way for the frames around the tables.</summary>
public sealed class PlantingModeHider : ReplantVisibility;
