namespace Greenstack.Balance;

/// <summary>The seconds that a practised person needs for each thing.</summary>
internal static class Effort
{
    /// <summary>To find a button and press it.</summary>
    public const double Tap = 0.8;

    /// <summary>A purchase on a room's screen, which is opened once for a few of them.</summary>
    public const double RoomTap = 1.3;

    /// <summary>To open a screen, press something there and close it.</summary>
    public const double Screen = 2.5;

    public const double Crate = 6;

    /// <summary>The map and the loading screen.</summary>
    public const double Journey = 6;
}
