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

        AppSettings settings = options.Settings with
        {
            DevelopmentMode = options.IsDeveloper,
            SystemLanguage = SystemLanguage.Name,
        };
        InstallServices(options.Data, settings);
        ReportFaultsTo(World.Get<ICrashReporter>());
        GreenstackGame.Launch(settings);

        if (options.IsDeveloper)
            CheatController.Install();
        if (options.OpensGallery)
            GalleryKey.Install().Toggle();
        else if (options.IsDeveloper)
            GalleryKey.Install();
    }

    /// <summary>
    /// Leaves the command line's links where the game finds them, whether it is this one or one that is already running.
    /// </summary>
    public static void DeliverLinks(LaunchOptions options)
    {
        using LinkInbox inbox = SocialServices.InboxIn(ServicesFolder(options.Data));
        foreach ((LinkKind kind, string url) in options.Links)
            inbox.Put(kind, url);
    }

    public static void ShowDueReminders() => World.Find<SocialServices>()?.Reminders.ShowDue();

    private static string ServicesFolder(DataFolder data) => Path.Combine(data.Path, "services");

    private static void ReportFaultsTo(ICrashReporter reporter) =>
        World.Current.OnFault += fault => reporter.Report(fault.Message, fault.StackTrace ?? "");

    /// <summary>The local services answer at their own addresses; any other address goes to the real network.</summary>
    private static void InstallServices(DataFolder data, AppSettings settings)
    {
        var services = new LocalServices(ServicesFolder(data), settings.SigningSalt, TimeProvider.System);
        services.Install(new LocalNetwork(new Internet()) { AnswersInBackground = true });
        SocialServices social = World.Get<SocialServices>();
        social.Firebase.WorksInBackground = true;
        social.Inbox.Watch();
    }
}
