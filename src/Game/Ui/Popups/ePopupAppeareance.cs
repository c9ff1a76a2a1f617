namespace Greenstack.Game;

/// <summary>Whether a screen is shown as it is made, or later by whoever asked for it.</summary>
public enum ePopupAppeareance
{
    APPEAR = 1,
    SHOW_BUT_HIDDEN = 2,
    HIDDEN_AND_NOT_SHOW = 3,
}
