namespace Greenstack.Game;

/// <summary>The cards and tokins that bring a manager of one rarity to one level.</summary>
public sealed class ManagerLevelSettings : LevelCostSetting;
