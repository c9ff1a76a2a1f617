namespace Greenstack.Game;

/// <summary>What a location's tile on the map shows.</summary>
public enum MapTileLook
{
    Current,
    Unlocked,
    ReadyToUnlock,
    Locked,

    /// <summary>Its country is locked.</summary>
    UnderClouds,

    /// <summary>It is drawn on the map, but the design data doesn't have it.</summary>
    ComingSoon,
}
