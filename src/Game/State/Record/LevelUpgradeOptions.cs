namespace Greenstack.Game;

/// <summary>How many levels one tap on an upgrade button buys.</summary>
public enum LevelUpgradeOptions
{
    x1 = 0,

    /// <summary>As many as the player can afford.</summary>
    Max = 1,
}
