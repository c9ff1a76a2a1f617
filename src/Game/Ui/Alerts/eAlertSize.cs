namespace Greenstack.Game;

/// <summary>A big banner stays when it is pressed; a little one bounces, and goes when it is pressed.</summary>
public enum eAlertSize
{
    BIG = 1,
    LITTLE = 2,
}
