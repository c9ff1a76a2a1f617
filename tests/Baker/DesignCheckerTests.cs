/*
 * Feeds the design checker small mistakes and checks what it reports and where. Two tests write
 * tables into a temporary folder and read them through TableFiles, by CheckShapes or by Locate.
 * The last hands PackageCheck settings built in memory and compares the messages, including their
 * order.
 */
using Greenstack.DesignChecker;

namespace Greenstack.Tests;

public sealed class DesignCheckerTests : WorldTest
{
    [Theory]
    [InlineData("Strains.jsonc", "[\n// note\n{ \"Kye\": \"a\" },\n]", "(3): error DESIGN", "Kye")]
    [InlineData("Strains.jsonc", "[\n{ \"Rarity\": \"Mythic\" }]", "(2): error DESIGN", "Common, Rare")]
    [InlineData("Strians.jsonc", "[]", "(1): error DESIGN", "no table \"Strians\"")]
    public void AMisspeltNameIsReportedWithItsLine(string file, string text, string place, string message)
    {
        using var folder = new TempFolder();
        File.WriteAllText(folder.File(file), text);

        string finding = $"{Assert.Single(new TableFiles(folder.Path).CheckShapes())}";

        Assert.Contains(file + place, finding);
        Assert.Contains(message, finding);
    }

    [Theory]
    [InlineData("row-1", "EventType names \"Odd\"", "Events.jsonc(2): error DESIGN: Events, row row-1:")]
    [InlineData("event-20260105", "EventType names \"Odd\"", "Calendar/Events.jsonc(4): error DESIGN: Events: EventType")]
    [InlineData("event-20260105", "lasts too long", "Calendar/Events.jsonc(2): error DESIGN: Events: lasts")]
    public void AMistakeIsShownWhereItsRowIsWritten(string row, string message, string expected)
    {
        using var folder = new TempFolder();
        Directory.CreateDirectory(folder.File("Calendar"));
        File.WriteAllText(folder.File("Events.jsonc"), "[\n{ \"Key\": \"row-1\" }]");
        File.WriteAllText(
            folder.File("Calendar/Events.jsonc"), "{\n\"Events\": {\n\"Name\": \"Odd\",\n\"EventType\": \"Odd\" } }");

        Finding finding = new TableFiles(folder.Path).Locate(new DesignProblem("Events", row, message));

        Assert.Contains(expected, $"{finding}".Replace('\\', '/'));
    }

    [Fact]
    public void FindsSpritesAndTextsThatAreNotInThePackageAndHarvestTimesThatDiffer()
    {
        // "odd" leaves its Duration unset, which counts as 0 against the 4 of its property row;
        // "emerald" agrees with 3 and fails only by its sprite.
        var settings = new GameSettings
        {
            Strains = [new() { Key = "emerald", BudImageName = "plants/none", Duration = 3 }, new() { Key = "odd" }],
            StrainProperties = [new() { StrainKey = "emerald", Duration = 3 }, new() { StrainKey = "odd", Duration = 4 }],
        };

        Assert.Equal(
            [
                "plants/none is no sprite of the package",
                "odd is no text of the package",
                "odd-description is no text of the package",
                "Level 0 has Duration 4, but the strain has 0",
            ],
            PackageCheck.Run(settings).Select(problem => problem.Message));
    }
}
