using System.Text.Json.Nodes;

namespace Greenstack.Tests;

/// <summary>Players' saves are older than the code. This one is of the first release, cut to one row of each kind.</summary>
public sealed class OldSaveTests : RulesTest
{
    private readonly string old = File.ReadAllText(Repository.Folder("tests/Game/State/first-release-save.json"));

    /// <summary>A member that was renamed keeps its old name in a <see cref="JsonKeyAttribute"/>.</summary>
    [Fact]
    public void EveryValueIsReadAndSavedAgainUnderItsKey()
    {
        GameState state = GameState.Parse(old);
        state.PlayerID = state.PlayerIDWhenSaved!;

        string[] lost = [.. Values(JsonNode.Parse(old)).Except(Values(JsonNode.Parse(GameJson.Write(state))))];
        Assert.True(lost.Length == 0, $"Lost:\n{string.Join('\n', lost)}");
    }

    [Fact]
    public void NumbersStandForTheSameNamesAsEver()
    {
        GameState state = GameState.Parse(old);

        Assert.Equal(
            (SupportedLanguage.Portuguese, LevelUpgradeOptions.Max, TimestepReason.Sync),
            (state.CurrentLanguage, state.Options.ProcessingUpgradeOption, state.AllCountriesState["4"].UntoldAbsence?.Reason));
    }

    private static IEnumerable<string> Values(JsonNode? node) => node switch
    {
        JsonObject record => record.SelectMany(entry => Values(entry.Value)),
        JsonArray list => list.SelectMany(Values),
        _ => [$"{node?.GetPath()} = {node}"],
    };
}
