namespace Greenstack.Game;

/// <summary>Why the application goes to the background. An ad or a purchase doesn't count as leaving the game.</summary>
public enum AppBackgroundReason
{
    Unknown = 0,
    VideoAd = 1,
    IAP = 2,
}
