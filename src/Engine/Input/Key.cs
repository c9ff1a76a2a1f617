namespace Greenstack.Engine;

/// <summary>The keys that the game listens to. Letters arrive as typed text.</summary>
public enum Key
{
    /// <summary>The back key.</summary>
    Escape,
    Enter,
    Backspace,
    Delete,
    Left,
    Right,
    Home,
    End,
    F1,
    F2,
    F3,
}
