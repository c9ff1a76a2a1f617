namespace Greenstack.Game;

/// <summary>How a screen appears and disappears.</summary>
public enum PopupEntrance
{
    /// <summary>Grows to its size with a little overshoot.</summary>
    Spring,
    SlideUp,
    Fade,

    /// <summary>Appears at once, and has closed when the call that hides it returns.</summary>
    None,
}
