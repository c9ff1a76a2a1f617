/*
 * Turns command-line arguments into the choices that the start of the game reads. One table drives
 * both Parse, which looks up each argument and runs its row's action on the new options, and Help,
 * which prints the rows. Actions run from left to right, so a later value replaces an earlier one,
 * while links add up. The first bad argument throws, and then no options are returned at all.
 */
using Greenstack.Game;
using Greenstack.Services;

namespace Greenstack.Desktop;

/// <summary>What the command line asks for. A new option is one property and one row of <see cref="All"/>.</summary>
internal sealed class LaunchOptions
{
    /// <summary>
    /// The order of the rows is the order in the help. Names must match exactly, including case.
    /// </summary>
    private static readonly Option[] All =
    [
        new("--data", "FOLDER", "keep the saved game and the log there", (options, path) => options.Data = new DataFolder(path)),
        new("--dev", null, "switch on the developer keys and tools", (options, _) => options.IsDeveloper = true),
        new("--gallery", null, "show all sprites, widgets, people and sounds", (options, _) => options.OpensGallery = true),
        Link("--link", "open an invitation or a coupon, also in a running game", LinkKind.Opened),
        Link("--push", "send any link as the local backend would", LinkKind.Pushed),
        Setting("--skip-tutorial", null, "play without intro and tutorials", (old, _) => old with { SkipTutorial = true }),
        Setting("--offline", null, "behave as if there were no internet", (old, _) => old with { Offline = true }),
        Setting("--backend", "URL", "use this backend, not the local one", (old, url) => old with { BackendUrl = Address(url) }),
        Setting("--content", "URL", "use this content server", (old, url) => old with { ContentServerUrl = Address(url) }),
        Setting("--receipts", "URL", "verify receipts at this service",
            (old, url) => old with { ReceiptServiceUrl = Address(url) }),
        Setting("--salt", "TEXT", "sign calls to the backend with this salt", (old, salt) => old with { SigningSalt = salt }),
        new("--help", null, "show this list", (options, _) => options.WantsHelp = true),
    ];

    /// <summary>
    /// Name and value share a column padded to 20 characters: "--data FOLDER" has 13 and gets 7
    /// spaces. A longer pair would push its purpose out of line.
    /// </summary>
    public static string Help => string.Join(
        Environment.NewLine,
        All.Select(option => $"  {$"{option.Name} {option.ValueName}",-20}{option.Purpose}").Prepend("Greenstack [OPTION]..."));

    public DataFolder Data { get; private set; } = DataFolder.Default;

    public bool IsDeveloper { get; private set; }

    public bool OpensGallery { get; private set; }

    public AppSettings Settings { get; private set; } = new();

    public List<(LinkKind Kind, string Url)> Links { get; } = [];

    public bool WantsHelp { get; private set; }

    /// <exception cref="FormatException">Its message is a sentence for the player.</exception>
    public static LaunchOptions Parse(IReadOnlyList<string> arguments)
    {
        // Asking for help doesn't end the loop, so an unknown option after --help still throws.
        var options = new LaunchOptions();
        for (int i = 0; i < arguments.Count; i++)
        {
            string name = arguments[i];
            Option option = Array.Find(All, known => known.Name == name)
                ?? throw new FormatException($"Greenstack doesn't know the option '{name}'; --help lists those it knows.");
            // An option with a value also consumes the next argument, which is why i moves on
            // inside the condition. A value that is missing, empty or begins with "--" is refused:
            // "--data --dev" throws instead of naming a folder "--dev".
            if (option.ValueName is null)
                option.Apply(options, "");
            else if (++i < arguments.Count && arguments[i].Length > 0 && !arguments[i].StartsWith("--", StringComparison.Ordinal))
                option.Apply(options, arguments[i]);
            else
                throw new FormatException($"The option {name} must be followed by its {option.ValueName}.");
        }

        return options;
    }

    /// <summary>
    /// Each change starts from the settings as the earlier arguments left them, so "--offline
    /// --skip-tutorial" ends with both switched on.
    /// </summary>
    private static Option Setting(
        string name, string? valueName, string purpose, Func<AppSettings, string, AppSettings> change) =>
        new(name, valueName, purpose, (options, value) => options.Settings = change(options.Settings, value));

    /// <summary>
    /// The text is stored as given, without the check that Address makes for servers.
    /// </summary>
    private static Option Link(string name, string purpose, LinkKind kind) =>
        new(name, "URL", purpose, (options, url) => options.Links.Add((kind, url)));

    /// <summary>
    /// Parsing serves only as a check, and the text itself is returned unchanged.
    /// </summary>
    private static string Address(string url) =>
        Web.ParseAddress(url) is null ? throw new FormatException($"'{url}' is no http or https address.") : url;

    /// <summary>
    /// Without a ValueName the option is a plain switch, and Apply gets an empty string that it can
    /// ignore.
    /// </summary>
    private sealed record Option(string Name, string? ValueName, string Purpose, Action<LaunchOptions, string> Apply);
}
