using System.Text.Json;
using System.Text.Json.Nodes;

namespace Greenstack.Tests;

/// <summary>Whatever code or tables name must be there.</summary>
public sealed class NamedContentTests : IDisposable
{
    private static readonly JsonDocumentOptions Authored =
        new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    private readonly TestGame game = TestGame.Boot();
    private readonly NamedContent content = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void EverythingThatTheCodeNamesExists()
    {
        string[] files = Directory.GetFiles(Repository.Folder("src/Game"), "*.cs", SearchOption.AllDirectories);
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
        JsonNode? design = JsonNode.Parse(PackagedFiles.ReadText(GameConfigData.PackagedPath)!);
        IEnumerable<string> textKeys = GameSettingsManager.Instance.Settings.Strains
            .SelectMany(strain => (string[])[strain.Key, $"{strain.Key}-description"])
            .Concat(Enum.GetValues<Feature>().Select(ComingSoon.NameKey));

        AssertNothingMissing(
        [
            .. content.MissingInTable(design),
            .. from file in Directory.GetFiles(Repository.Folder("content/bundles/locations"))
               from missing in content.MissingInTable(JsonNode.Parse(File.ReadAllText(file), documentOptions: Authored))
               select $"{Path.GetFileName(file)}: {missing}",
            .. textKeys.Where(key => LocalizationController.GetText(key) is null).Select(key => $"text '{key}'"),
        ]);
    }

    [Theory]
    [InlineData("""new Icon(isOn ? "icons/gem" : "icons/gme", 20)""", "sprite 'icons/gme'")]
    [InlineData("""SetSprite($"ui/button-{tone.Name}");""", "sprite 'ui/button-{tone.Name}'")]
    [InlineData("""new TextButton(Tone.Green, "label-okay")""", "text 'label-okay'")]
    [InlineData("""text = $"{count} {Words("label-okay")}";""", "text 'label-okay'")]
    [InlineData("""new UILocSheet("unheard-of")""", "text 'unheard-of'")]
    [InlineData("""SoundManager.Play(isBig ? "Pop-Inn" : "Pop-Out");""", "sound 'Pop-Inn'")]
    [InlineData("""public string ShowSoundName { get; set; } = "Plop";""", "sound 'Plop'")]
    [InlineData("""PopupController?.Create("PopupSetings");""", "screen 'PopupSetings'")]
    [InlineData("""Templates.Create("Nothing");""", "template 'Nothing'")]
    [InlineData("""Use("customer-a", "application/json", $"feature-{name}", "cards/mini", "look-1");""", null)]
    public void TheSearchSeesAMisspeltNameAndNothingElse(string line, string? expected) =>
        Assert.Equal(expected, content.MissingInCode(line).SingleOrDefault());

    [Fact]
    public void TheSearchSeesAMisspeltCell() => Assert.Equal(
        ["$.Offers[1].IconName: 'goods/gems-99'"],
        content.MissingInTable(JsonNode.Parse("""{"Offers":[{"IconName":"goods/gems-1"},{"IconName":"goods/gems-99"}]}""")));

    private static void AssertNothingMissing(IEnumerable<string> missing)
    {
        string report = string.Join('\n', missing);
        Assert.True(report.Length == 0, $"Missing:\n{report}");
    }
}
