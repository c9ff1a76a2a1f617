namespace Greenstack.Desktop;

/// <summary>What the command line asks for. A new option is one property and one row of <see cref="All"/>.</summary>
internal sealed class LaunchOptions
{
    private static readonly Option[] All =
    [
        new("--data", "FOLDER", "keep the saved game and the log there", (options, folder) => options.Data = new DataFolder(folder)),
        new("--dev", null, "switch on the developer keys and tools", (options, _) => options.IsDeveloper = true),
        new("--gallery", null, "open the gallery of sprites, widgets, people and sounds", (options, _) => options.OpensGallery = true),
        new("--help", null, "show this list", (options, _) => options.WantsHelp = true),
    ];

    public static string Help => string.Join(
        Environment.NewLine,
        All.Select(option => $"  {$"{option.Name} {option.ValueName}",-20}{option.Purpose}").Prepend("Greenstack [OPTION]..."));

    public DataFolder Data { get; private set; } = DataFolder.Default;

    public bool IsDeveloper { get; private set; }

    public bool OpensGallery { get; private set; }

    public bool WantsHelp { get; private set; }

    /// <exception cref="FormatException">With a sentence for the player.</exception>
    public static LaunchOptions Parse(IReadOnlyList<string> arguments)
    {
        var options = new LaunchOptions();
        for (int i = 0; i < arguments.Count; i++)
        {
            string name = arguments[i];
            Option option = Array.Find(All, known => known.Name == name)
                ?? throw new FormatException($"Greenstack doesn't know the option '{name}'; --help lists those it knows.");
            if (option.ValueName is null)
                option.Apply(options, "");
            else if (++i < arguments.Count && arguments[i].Length > 0 && !arguments[i].StartsWith("--", StringComparison.Ordinal))
                option.Apply(options, arguments[i]);
            else
                throw new FormatException($"The option {name} must be followed by its {option.ValueName}.");
        }

        return options;
    }

    private sealed record Option(string Name, string? ValueName, string Purpose, Action<LaunchOptions, string> Apply);
}
