namespace Greenstack.Game;

/// <summary>A smaller number stands higher in the column of banners.</summary>
public enum eAlertRanking
{
    HIGH = 1,
    LOW = 2,
    NONE = 3,
}
