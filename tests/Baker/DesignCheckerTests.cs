using Greenstack.DesignChecker;

namespace Greenstack.Tests;

public sealed class DesignCheckerTests : WorldTest
{
    [Theory]
    [InlineData("Strains.jsonc", "[\n// note\n{ \"Kye\": \"a\" },\n]", "(3): error DESIGN", "Kye")]
    [InlineData("Strains.jsonc", "[\n{ \"Rarity\": \"Mythic\" }]", "(2): error DESIGN", "Common, Rare")]
    [InlineData("Strians.jsonc", "[]", "(1): error DESIGN", "no table \"Strians\"")]
    public void ASlipOfThePenIsShownAtItsLine(string file, string text, string place, string message)
    {
        using var folder = new TempFolder();
        File.WriteAllText(folder.File(file), text);

        string finding = $"{Assert.Single(new TableFiles(folder.Path).CheckShapes())}";

        Assert.Contains(file + place, finding);
        Assert.Contains(message, finding);
    }

    [Fact]
    public void FindsSpritesAndTextsThatAreNotInThePackage()
    {
        var settings =
            new GameSettings { Strains = [new() { Key = "emerald", BudImageName = "plants/none" }, new() { Key = "odd" }] };

        Assert.Equal(
            [
                "plants/none is no sprite of the package",
                "odd is no text of the package",
                "odd-description is no text of the package",
            ],
            PackageCheck.Run(settings).Select(problem => problem.Message));
    }
}
