namespace Greenstack.Game;

/// <summary>How urgent a banner's news is. It doesn't change the banner's place.</summary>
public enum eAlertLevel
{
    URGENT = 1,
    HIGH = 2,
    MEDIUM = 3,
    LOW = 4,
    NONE = 5,
}
