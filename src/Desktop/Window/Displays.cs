namespace Greenstack.Desktop;

/// <summary>The display servers of Linux; other systems always have their one.</summary>
internal static class Displays
{
    public static bool AreMissing => OperatingSystem.IsLinux() && Drivers.Length == 0;

    /// <summary>Somebody looks at them, which a script's virtual screen can't promise.</summary>
    public static bool BelongToDesktop => !OperatingSystem.IsLinux() || IsSet("DBUS_SESSION_BUS_ADDRESS");

    private static string Drivers => $"{(IsSet("DISPLAY") ? "x11" : "")},{(IsSet("WAYLAND_DISPLAY") ? "wayland" : "")}".Trim(',');

    /// <summary>Left to itself, SDL answers an unreachable display by running the game where nobody can see it.</summary>
    public static void AllowOnlyRealOnes()
    {
        if (OperatingSystem.IsLinux())
            _ = Sdl.SetHint("SDL_VIDEODRIVER", Drivers);
    }

    private static bool IsSet(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));
}
