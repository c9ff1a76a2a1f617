using Greenstack.Game;
using Greenstack.Services;

namespace Greenstack.Desktop;

/// <summary>Gives the current world its devices and services, and starts the game in it.</summary>
internal static class GameSetup
{
    /// <summary>Runs once the window is open. The world has its log and its <see cref="DataFolder"/> already.</summary>
    public static void Launch(LaunchOptions options)
    {
        SpriteCatalog.Current.EnablePixels();
        World.Provide<ISoundDevice>(new Speaker());
        World.Provide(new Preferences(options.Data.FileNamed("preferences.json")));
        World.Provide<ILinkOpener>(new ShellLinkOpener());
        World.Provide<IAnalyticsSink>(new AnalyticsLog(options.Data.FileNamed("analytics.log")));
        ReportFaultsTo(World.Provide<ICrashReporter>(new CrashLog(options.Data.FileNamed("crashes.log"))));

        AppSettings settings = options.Settings with
        {
            DevelopmentMode = options.IsDeveloper,
            SystemLanguage = SystemLanguage.Name,
        };
        World.Provide(ConnectWeb(options.Data, settings));
        GreenstackGame.Launch(settings);

        if (options.IsDeveloper)
            CheatController.Install();
        if (options.OpensGallery)
            GalleryKey.Install().Toggle();
        else if (options.IsDeveloper)
            GalleryKey.Install();
    }

    private static void ReportFaultsTo(ICrashReporter reporter) =>
        World.Current.OnFault += fault => reporter.Report(fault.Message, fault.StackTrace ?? "");

    /// <summary>The local services answer at their own addresses; any other address goes to the real network.</summary>
    private static Web ConnectWeb(DataFolder data, AppSettings settings)
    {
        var services = new LocalServices(Path.Combine(data.Path, "services"), settings.SigningSalt, TimeProvider.System);
        var network = new LocalNetwork(new SocketsHttpHandler()) { AnswersInBackground = true };
        return new Web(services.HostOn(network, AppSettings.LocalBackendUrl, AppSettings.LocalContentServerUrl));
    }
}
