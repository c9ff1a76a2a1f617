namespace Greenstack.Game;

/// <summary>What the host is doing.</summary>
public enum AdOfferCharacterState
{
    None = 0,

    /// <summary>Waits for the screens to close, then walks in.</summary>
    Show = 1,
    Idle = 2,

    /// <summary>Leaves.</summary>
    Finished = 3,
}
