using System.Runtime.InteropServices;

namespace Greenstack.Desktop;

/// <summary>Starts the game in its window, and ends with one clear sentence when that fails.</summary>
internal static class Program
{
    public const string FirstPictureLine = "The first picture is shown.";

    private const string Title = "Greenstack";

    // The error codes that mean another process holds a file, as opposed to a disk that refuses.
    private const int HeldOnLinux = 11;
    private const int HeldOnMacOs = 35;
    private const int HeldOnWindows = unchecked((int)0x80070020);

    [STAThread]
    private static int Main(string[] arguments)
    {
        Console.SetError(new ForgivingConsole(Console.Error));
        LaunchOptions options;
        try
        {
            options = LaunchOptions.Parse(arguments);
        }
        catch (FormatException mistake)
        {
            return Fail(mistake.Message);
        }

        if (options.WantsHelp)
        {
            Console.WriteLine(LaunchOptions.Help);
            if (OperatingSystem.IsWindows())
                MessageBox.Show(MessageBox.Information, Title, LaunchOptions.Help);
            return 0;
        }

        if (!Directory.Exists(PackagedFiles.Folder))
            return Fail(FailureAdvice.NoFiles);
        try
        {
            GameSetup.DeliverLinks(options);

            // Two games in one folder would overwrite each other's saves.
            using FileStream? claim = Claim(options.Data);
            if (claim is null)
                return options.Links.Count > 0 ? 0 : Fail(FailureAdvice.AlreadyRunning);
            return Run(options, new LogFile(options.Data, Console.Error));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return Fail(FailureAdvice.NoDataFolder(options.Data));
        }
    }

    private static int Run(LaunchOptions options, LogFile log)
    {
        log.Write(LogLevel.Info, $"{Title} {typeof(Program).Assembly.GetName().Version} on {RuntimeInformation.OSDescription}");
        if (Displays.AreMissing)
        {
            log.WriteQuietly(FailureAdvice.NoDisplay);
            return Fail(FailureAdvice.NoDisplay);
        }

        NativeHeap.ReturnLargeBlocks();
        WarmUp.RehearseBoot();
        var world = new World { OnFault = fault => Log.Error(fault.ToString()) };
        world.PauseChanged += paused => Log.Info(paused ? "Paused." : "Resumed.");
        World.Provide<ILogSink>(log);
        World.Provide(options.Data);

        WorldWindow? window = null;
        try
        {
            Displays.AllowOnlyRealOnes();
            window = new WorldWindow(world, Title, () => GameSetup.Launch(options));
            window.FirstPictureShown += () => Log.Info(FirstPictureLine);
            window.FirstPictureShown += WarmUp.StartCompiling;
            window.StillOutOfSight += GameSetup.ShowDueReminders;
            Play(world, window);

            // The window isn't disposed but goes with the process, since SDL would wait for the sound server, even if that hangs.
            log.Write(LogLevel.Info, "Closed.");
            return 0;
        }
        catch (Exception failure)
        {
            log.WriteQuietly(failure.ToString());
            if (window is not { HasOpened: true })
                return Fail(FailureAdvice.NoWindow(log.Path));
            bool isAboutFile = failure is IOException or UnauthorizedAccessException;
            return Fail(isAboutFile ? FailureAdvice.NoFile(failure) : FailureAdvice.Crash(log.Path));
        }
    }

    /// <summary>However the run ends, by the close button, a signal, a log-out or an error, the game is saved.</summary>
    private static void Play(World world, WorldWindow window)
    {
        using PosixSignalRegistration interruption = CloseOn(PosixSignal.SIGINT, window);
        using PosixSignalRegistration termination = CloseOn(PosixSignal.SIGTERM, window);

        // The game needs no terminal, so it keeps running when the one it was started from is closed.
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, static context => context.Cancel = true);
        using var signOut = new SignOutWatch(() => window.IsCloseRequested = true);
        try
        {
            using var logOut = new DisplayLossWatch(() =>
            {
                world.Quit();
                Log.Warning(FailureAdvice.DisplayLost);
            });
            window.Run();
        }
        finally
        {
            // This must come before the window closes, since the world's textures and sounds need its devices to the end.
            world.Quit();
            world.Dispose();
        }
    }

    /// <summary>A second signal ends the program at once, in case it hangs.</summary>
    private static PosixSignalRegistration CloseOn(PosixSignal signal, WorldWindow window) =>
        PosixSignalRegistration.Create(signal, context =>
        {
            context.Cancel = !window.IsCloseRequested;
            window.IsCloseRequested = true;
        });

    /// <summary>Holds the folder until it is disposed or the process ends; null when another process holds it.</summary>
    private static FileStream? Claim(DataFolder folder)
    {
        string path = folder.FileNamed("running.lock");
        try
        {
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException failure) when (failure.HResult is HeldOnLinux or HeldOnMacOs or HeldOnWindows)
        {
            return null;
        }
    }

    /// <summary>A program with a window has no console on Windows, and none elsewhere if it was started from an icon.</summary>
    private static int Fail(string sentence)
    {
        Console.Error.WriteLine(sentence);
        if (OperatingSystem.IsWindows() || (Console.IsErrorRedirected && Displays.BelongToDesktop))
            MessageBox.Show(MessageBox.Error, Title, sentence);
        return 1;
    }
}
