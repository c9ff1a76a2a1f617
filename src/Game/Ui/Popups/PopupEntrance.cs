namespace Greenstack.Game;

/// <summary>How a screen comes and goes.</summary>
public enum PopupEntrance
{
    /// <summary>Swells to its size with a little overshoot.</summary>
    Spring,
    SlideUp,
    Fade,

    /// <summary>Is there at once, and closes inside the call that hides it.</summary>
    None,
}
