namespace Greenstack.Game;

/// <summary>A big banner stays when it is pressed. A little one bounces, and disappears when it is pressed.</summary>
public enum eAlertSize
{
    BIG = 1,
    LITTLE = 2,
}
