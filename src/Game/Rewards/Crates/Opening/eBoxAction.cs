namespace Greenstack.Game;

/// <summary>What the lid of a crate does.</summary>
public enum eBoxAction
{
    CloseIdle = 0,
    Open = 1,
    OpenIdle = 2,
    Close = 3,
}
