namespace Greenstack.Game;

/// <summary>Whether a screen is shown at once, or later by the code that asked for it.</summary>
public enum ePopupAppeareance
{
    APPEAR = 1,
    SHOW_BUT_HIDDEN = 2,
    HIDDEN_AND_NOT_SHOW = 3,
}
