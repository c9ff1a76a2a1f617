/*
 * Damages one value of a saved game and checks how the next boot copes with it. The constructor
 * plays a game with two open shops and staff until it is saved; RestartWith then edits that save
 * as JSON and boots again. WasRecoveredFromCopy tells the two outcomes apart: it stays false when
 * the damage is mended in place, and turns true when the save is given up for the last good copy.
 * In both cases the current shop must still earn.
 */
using System.Text.Json.Nodes;

namespace Greenstack.Tests;

/// <summary>Saves that are good JSON, with one value missing or wrong.</summary>
public sealed class DamagedSaveTests : IDisposable
{
    private const string Home = "AllGrowLocationsState/1";

    private readonly TestGame game = TestGame.Boot();

    /// <summary>
    /// RestartWith edits the text held in the preferences, so the shops and staff must have been
    /// saved by a restart before a test begins.
    /// </summary>
    public DamagedSaveTests()
    {
        game.OpenShop("1");
        game.OpenShop("2");
        CollectionCheats.StaffRooms();
        game.Restart().FinishBoot();
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData($"{Home}/LocationId", null)]
    [InlineData($"{Home}/IsUnlocked", null)]
    [InlineData($"{Home}/GrowRoom", null)]
    [InlineData($"{Home}/Plots/0/PlotKey", null)]
    [InlineData($"{Home}/Plots/0/ProductionAmount", "\"NaN\"")]
    [InlineData($"{Home}/Dispensary/Balance", "\"NaN\"")]
    [InlineData("AllGrowLocationsState/2/UncollectedCash", "\"NaN\"")]
    [InlineData("AllStrains/emerald/Key", null)]
    [InlineData("CurrentLocationId", "\"closed\"")]
    public void RepairableDamageIsRepairedAndTheShopsEarn(string path, string? json)
    {
        RestartWith(path, json);
        Assert.False(GameStateSaveManager.Instance.WasRecoveredFromCopy);

        game.Run(60, frame: 0.25);
        double sold = game.State.CurrentCountryState.Cash;
        // This also fails for a balance that stayed NaN, because NaN compares as false with any
        // number.
        Assert.True(sold > 0);

        game.StayAway(TimeSpan.FromHours(1));
        game.Run(1);
        Assert.True(game.State.CurrentLocationState.Rate() > 0);
        // One hour is 3600 seconds, so the cash must have grown by at least 3600 times the rate.
        // It may be more, since the game runs on for a second after the return.
        Assert.True(game.State.CurrentCountryState.Cash >= sold + (3600 * game.State.CurrentCountryState.ProfitPerSecond));
    }

    [Theory]
    [InlineData("AllGrowLocationsState", null)]
    [InlineData("AllGrowLocationsState", "{}")]
    [InlineData("AllStrains", null)]
    [InlineData("AllManagers", "null")]
    [InlineData("mFreeGems", null)]
    [InlineData("AllCountriesState/1/c", null)]
    [InlineData("TutorialStepNumber", "-3")]
    [InlineData(Home, "null")]
    [InlineData($"{Home}/Dispensary", "null")]
    [InlineData($"{Home}/Dispensary/Level", "-1")]
    [InlineData($"{Home}/Plots", "null")]
    [InlineData($"{Home}/Plots", null)]
    [InlineData($"{Home}/Plots/0", "null")]
    [InlineData($"{Home}/Plots/0/ExtraWorkers", "-7")]
    [InlineData($"{Home}/ExpansionsAdded", "-7")]
    [InlineData($"{Home}/Managers/0/ManagerKey", null)]
    [InlineData("TestGroupDatas/0", "null")]
    public void AnUnplayableSaveIsReplacedByTheLastGoodCopy(string path, string? json)
    {
        RestartWith(path, json);

        Assert.True(GameStateSaveManager.Instance.WasRecoveredFromCopy);
        Assert.True(game.State.CurrentLocationState.Rate() > 0);
    }

    /// <param name="json">Null leaves the member out.</param>
    private void RestartWith(string path, string? json)
    {
        JsonNode save = JsonNode.Parse(game.Preferences.GetString(GameStateSaveManager.GameDataPrefsKey))!;
        save.Edit(path, json);
        game.Preferences.SetString(GameStateSaveManager.GameDataPrefsKey, save.ToJsonString());
        // The game is killed here, because a save written on the way out would replace the edited
        // text.
        game.Restart(killed: true).FinishBoot();
    }
}
