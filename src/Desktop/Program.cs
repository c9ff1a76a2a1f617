using System.Runtime.InteropServices;

namespace Greenstack.Desktop;

/// <summary>Starts the game in its window, and ends with one clear sentence when that fails.</summary>
internal static class Program
{
    private const string Title = "Greenstack";

    [STAThread]
    private static int Main(string[] arguments)
    {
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
            return 0;
        }

        using LogFile? log = OpenLog(options.Data);
        if (log is null)
            return Fail(FailureAdvice.NoDataFolder(options.Data));
        if (FailureAdvice.BeforeStart() is not { } advice)
            return Run(options, log);
        log.WriteQuietly(advice);
        return Fail(advice);
    }

    private static int Run(LaunchOptions options, LogFile log)
    {
        log.Write(LogLevel.Info, $"{Title} {typeof(Program).Assembly.GetName().Version} on {RuntimeInformation.OSDescription}");
        var world = new World { OnFault = fault => Log.Error(fault.ToString()) };
        World.Provide<ILogSink>(log);
        World.Provide(options.Data);

        WorldWindow? window = null;
        try
        {
            window = new WorldWindow(world, Title, () => GameSetup.Launch(options));
            window.FirstPictureShown += () => Log.Info("The first picture is shown.");
            window.Run();

            // The world goes first: its textures and sounds need the window's devices to the last.
            world.Quit();
            world.Dispose();
            window.Dispose();
            return 0;
        }
        catch (Exception failure)
        {
            log.WriteQuietly(failure.ToString());
            if (window is not { HasOpened: true })
                return Fail(FailureAdvice.NoWindow(log.Path));
            return Fail(FailureAdvice.Crash(log.Path));
        }
    }

    private static LogFile? OpenLog(DataFolder folder)
    {
        try
        {
            return new LogFile(folder, Console.Error);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private static int Fail(string sentence)
    {
        Console.Error.WriteLine(sentence);

        // Started by a double click, the program has no console to speak to.
        if (OperatingSystem.IsWindows())
            _ = Sdl.ShowMessageBox(Sdl.ErrorBox, Title, sentence, 0);
        return 1;
    }
}
