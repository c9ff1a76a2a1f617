/*
 * Searches the game's source files and its tables for names that lead nowhere. Source lines go
 * through NamedContent, the settings through PackageCheck and the location skins through lookups
 * of their own. Both searches end in AssertNothingMissing, which fails with the whole list, and a
 * theory tries the line search on single examples.
 */
using Greenstack.DesignChecker;

namespace Greenstack.Tests;

/// <summary>Everything that code or tables name must exist.</summary>
public sealed class NamedContentTests : IDisposable
{
    /// <summary>
    /// Initialisers run from top to bottom, so the game is booted before NamedContent reads the
    /// current sprite catalog.
    /// </summary>
    private readonly TestGame game = TestGame.Boot();
    private readonly NamedContent content = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void EverythingThatTheCodeNamesExists()
    {
        string[] files = Directory.GetFiles(Repository.Folder("src/Game"), "*.cs", SearchOption.AllDirectories);
        // Without files the query below would find nothing missing and pass.
        Assert.NotEmpty(files);

        AssertNothingMissing(
            from file in files
            from line in File.ReadLines(file).Index()
            from missing in content.MissingInCode(line.Item)
            select $"{Path.GetFileName(file)}:{line.Index + 1}: {missing}");
    }

    [Fact]
    public void EverythingThatTheTablesNameExists()
    {
        List<LocationSkin> skins =
        [
            .. Directory.GetFiles(Repository.Folder("content/bundles/locations"))
                .Concat(Directory.GetFiles(Repository.Folder("content/downloads/locations")))
                .Select(file => GameJson.Read<LocationSkin>(File.ReadAllText(file))!),
        ];
        Assert.NotEmpty(skins);

        // An empty MusicClipName is allowed, but OutdoorSceneArt must name a sprite in each skin.
        AssertNothingMissing(
        [
            .. PackageCheck.Run(GameSettingsManager.Instance.Settings).Select(problem => $"{problem}"),
            .. skins.Select(skin => skin.OutdoorSceneArt).Where(name => SpriteCatalog.Current.Find(name) is null),
            .. skins.Select(skin => skin.MusicClipName).Where(name => name.Length > 0 && !SoundClip.All.ContainsKey(name)),
        ]);
    }

    /// <summary>
    /// Each row but the last holds one missing name, and SingleOrDefault throws if a second is
    /// reported: of "Pop-Inn" and "Pop-Out" only the first may appear. A hole stands for any text,
    /// so "ui/button-{tone.Name}" is missing only if no sprite begins with "ui/button-". The last
    /// row holds look-alikes that must not be reported.
    /// </summary>
    [Theory]
    [InlineData("""new Icon(isOn ? "icons/gem" : "icons/gme", 20)""", "sprite 'icons/gme'")]
    [InlineData("""SetSprite($"ui/button-{tone.Name}");""", "sprite 'ui/button-{tone.Name}'")]
    [InlineData("""AssetManager.FindSprite("Product99-Bud")""", "sprite 'Product99-Bud'")]
    [InlineData("""new TextButton(Tone.Green, "label-okay")""", "text 'label-okay'")]
    [InlineData("""text = $"{count} {Words("label-okay")}";""", "text 'label-okay'")]
    [InlineData("""new UILocSheet("unheard-of")""", "text 'unheard-of'")]
    [InlineData("""SoundManager.Play(isBig ? "Pop-Inn" : "Pop-Out");""", "sound 'Pop-Inn'")]
    [InlineData("""public string ShowSoundName { get; set; } = "Plop";""", "sound 'Plop'")]
    [InlineData("""PopupController?.Create("PopupSetings");""", "screen 'PopupSetings'")]
    [InlineData("""assets.FindPrefab("Nothing");""", "template 'Nothing'")]
    [InlineData("""Use("customer-a", "application/json", $"feature-{name}", "cards/mini", "look-1");""", null)]
    public void TheSearchSeesAMisspeltNameAndNothingElse(string line, string? expected) =>
        Assert.Equal(expected, content.MissingInCode(line).SingleOrDefault());

    private static void AssertNothingMissing(IEnumerable<string> missing)
    {
        string report = string.Join('\n', missing);
        Assert.True(report.Length == 0, $"Missing:\n{report}");
    }
}
