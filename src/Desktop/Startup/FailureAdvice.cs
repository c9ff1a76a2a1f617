/*
 * Holds the wording for the ways in which starting or running the game can fail. Fixed sentences
 * are constants, and those that depend on a folder, a log path, an exception or the system are
 * built by methods. They only return text, so showing it is up to the caller. An exception's
 * message loses its final full stops because it is set in brackets within a longer sentence.
 */
namespace Greenstack.Desktop;

/// <summary>The one sentence that a failed start leaves the player with.</summary>
internal static class FailureAdvice
{
    public const string NoDisplay = "Greenstack found no display: start it from a graphical desktop, or under xvfb-run.";

    public const string DisplayLost = "Greenstack lost its display and had to close.";

    public const string NoFiles =
        "Greenstack can't find the files that belong beside it: unpack the whole folder, and start the game there.";

    public const string AlreadyRunning = "Greenstack is running already: use its window, or close that one first.";

    /// <summary>
    /// The option named here is a row in the table of LaunchOptions, so a new name there must be
    /// repeated here.
    /// </summary>
    public static string NoDataFolder(DataFolder folder) =>
        $"Greenstack can't write to {folder.Path}: make that folder writable, or name another one with --data FOLDER.";

    /// <summary>
    /// For example the saved game, while another program holds it. A game started without it would overwrite it.
    /// </summary>
    public static string NoFile(Exception failure) =>
        $"Greenstack can't get at one of its files ({failure.Message.TrimEnd('.')}): "
        + "make it readable, close any other program that uses it, and start again.";

    public static string NoWindow(string logPath)
    {
        // Any system but Linux gets the advice about the graphics card's driver.
        string remedy = OperatingSystem.IsLinux()
            ? "check that the display is reachable and has an OpenGL driver (on Debian: apt-get install libgl1 libgl1-mesa-dri)"
            : "install the newest driver of your graphics card";
        return $"Greenstack couldn't open its window: {remedy}; the details are in {logPath}.";
    }

    public static string Crash(string logPath) =>
        $"Greenstack met an error and had to close: start it again, and if that doesn't help, send us {logPath}.";
}
