namespace Greenstack.Desktop;

/// <summary>The display servers of Linux. Other systems always have a display.</summary>
internal static class Displays
{
    public static bool AreMissing => OperatingSystem.IsLinux() && Drivers.Length == 0;

    /// <summary>Whether somebody is looking at them. A script's virtual screen has nobody.</summary>
    public static bool BelongToDesktop => !OperatingSystem.IsLinux() || IsSet("DBUS_SESSION_BUS_ADDRESS");

    private static string Drivers => $"{(IsSet("DISPLAY") ? "x11" : "")},{(IsSet("WAYLAND_DISPLAY") ? "wayland" : "")}".Trim(',');

    /// <summary>If no display can be reached, SDL would otherwise run the game where nobody can see it.</summary>
    public static void AllowOnlyRealOnes()
    {
        if (OperatingSystem.IsLinux())
            _ = Sdl.SetHint("SDL_VIDEODRIVER", Drivers);
    }

    private static bool IsSet(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));
}
