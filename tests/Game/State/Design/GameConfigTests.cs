/*
 * Follows the design tables from the download through the cache into the running game. Tests set
 * what the server answers for Config.json, by Answer, PublishDesign or Intercept, and then boot,
 * restart or return to the game, which makes it fetch them. SettingID shows which edition is in
 * force, and the ConfigData preference holds the cached one. A bad or late download must leave the
 * game playable on the tables it already has.
 */
using System.Net;
using System.Text.Json.Nodes;

namespace Greenstack.Tests;

public sealed class GameConfigTests : IDisposable
{
    /// <summary>
    /// The game is not booted here, so a test can prepare the server's answer before FinishBoot.
    /// </summary>
    private readonly TestGame game = new();

    /// <summary>
    /// Read anew on each use, so a test must keep the packaged id in a local before the tables
    /// change.
    /// </summary>
    private static string SettingID => GameConfigData.CurrentData.Settings.SettingID;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The bodies go from no JSON at all to tables that parse but can't be played. The last two of
    /// those carry their own SettingID, so the comparison below would show it if they were taken.
    /// </summary>
    [Theory]
    [InlineData("", HttpStatusCode.OK)]
    [InlineData("{}", HttpStatusCode.OK)]
    [InlineData("<html>Sign in to use this network</html>", HttpStatusCode.OK)]
    [InlineData("""{"Settings":{"SettingID":"hollow"}}""", HttpStatusCode.OK)]
    [InlineData("""{"Settings":{"SettingID":"holes","Strains":[null]}}""", HttpStatusCode.OK)]
    [InlineData("Busy", HttpStatusCode.ServiceUnavailable)]
    public void ABadDownloadIsNeitherUsedNorCached(string body, HttpStatusCode status)
    {
        string packaged = SettingID;
        game.Answer("Config.json", body, status);
        game.FinishBoot();

        Assert.Equal(packaged, SettingID);
        // A bad edition left in the cache would come back on the next start.
        Assert.False(game.Preferences.Has("ConfigData"));
    }

    [Theory]
    [InlineData(nameof(GameSettings.StoreChests))]
    [InlineData(nameof(GameSettings.EventRewards))]
    [InlineData(nameof(GameSettings.EventAssignedStrains))]
    [InlineData(nameof(GameSettings.TournamentGoals))]
    [InlineData(nameof(GameSettings.TournamentRewards))]
    public void AnEditionWithoutAnOptionalTableIsTakenAndPlays(string table)
    {
        string packaged = SettingID;
        game.PublishDesign(tables => tables.AsObject().Remove(table));
        game.FinishBoot().OpenShop("1");
        game.OpenShop("2");
        game.Run(30, frame: 0.25);

        Assert.NotEqual(packaged, SettingID);
    }

    [Fact]
    public void AnEditionWithReferencesToMissingRowsStillPlays()
    {
        string packaged = SettingID;
        // The rows go but mentions of them elsewhere may stay, so lookups in play can come back
        // empty. Opening a crate and running shop 2 then go through such lookups.
        game.PublishDesign(tables =>
        {
            tables["Managers"]!.AsArray().RemoveAll(row => $"{row!["Key"]}" == "manager-14");
            tables["Strains"]!.AsArray().RemoveAll(row => $"{row!["LocationId"]}" == "8");
            tables["LocationSettings"]!.AsArray().RemoveAll(row => $"{row!["LocationId"]}" == "8");
            tables.Edit("Countries/3/Locations", """["7"]""");
        });
        game.FinishBoot().OpenShop("2");
        PopupController.Required.Create<PopupCrateOpen>().OpenLootBox(CrateSkinType.Crate6);
        game.Run(30, frame: 0.25);

        Assert.NotEqual(packaged, SettingID);
    }

    [Fact]
    public void ADamagedCacheGivesWayToThePackagedCopy()
    {
        string packaged = SettingID;
        // An empty object is valid JSON, so the cache has to be refused for what it lacks and not
        // for a parse error.
        game.Preferences.SetString("ConfigData", "{}");

        Assert.Equal(packaged, GameConfigData.Reload().Settings.SettingID);
    }

    [Fact]
    public void ANewEditionComesIntoForceOnReturnOnceAndIsKeptEvenUnderTheOldId()
    {
        game.FinishBoot();
        List<double?> durationsSeen = [];
        // The listener is added after the boot, so only changes made on a return are recorded.
        GameEvents.OnGameConfigReloaded.Add(
            () => durationsSeen.Add(GameSettingsManager.Instance.FindStrain("emerald")?.Duration), GameSettingsManager.Instance);
        string packaged = SettingID;

        // The first answer is new and announces 9, the second is identical and announces nothing.
        // The third keeps the id "second" but changes the duration, so it announces 8: content
        // decides, not the id.
        foreach (string duration in (string[])["9", "9", "8"])
        {
            game.Answer("Config.json", DesignCheckTests.Edited("Strains/0/Duration", duration).Replace(packaged, "second"));
            game.StayAway(TimeSpan.FromSeconds(5));
            game.Run(1);
        }

        Assert.Equal([9, 8], durationsSeen);
        // With the download gone, "second" can only come from the cache.
        game.Answer("Config.json", "", HttpStatusCode.NotFound);
        game.Restart().FinishBoot();
        Assert.Equal("second", SettingID);
    }

    [Fact]
    public void ARestartDoesNotReadAnUnchangedEditionAgain()
    {
        game.PublishDesign(tables => tables.Edit("Strains/0/Duration", "9"));
        game.FinishBoot().Restart();
        GameConfigData cached = GameConfigData.CurrentData;
        game.FinishBoot();
        // The same object, not merely equal tables, proves that the second part of the boot did
        // not parse the unchanged download again.
        Assert.Same(cached, GameConfigData.CurrentData);

        game.PublishDesign(tables => tables.Edit("Strains/0/Duration", "8"));
        game.Restart().FinishBoot();
        Assert.Equal(8, GameConfigData.CurrentData.Settings.Strains[0].Duration);
    }

    [Fact]
    public void TablesCachedByAnOlderBuildAreReplacedByTheDownload()
    {
        game.FinishBoot();
        JsonNode older = JsonNode.Parse(game.Preferences.GetString("ConfigData"))!;
        older.Edit("Settings/SettingID", "\"older\"");
        // Source contains the id of the module that wrote the cache. Swapping in a random one
        // makes the entry look like another build's, and the id "older" shows whether it was used
        // all the same.
        older["Source"] = $"{older["Source"]}".Replace($"{typeof(GameConfigData).Module.ModuleVersionId}", $"{Guid.NewGuid()}");
        game.Preferences.SetString("ConfigData", older.ToJsonString());

        game.Restart().FinishBoot();

        Assert.NotEqual("older", SettingID);
    }

    [Fact]
    public void TheBootGoesOnWhenTheDownloadIsLate()
    {
        // This task never completes, which stands for a download without an answer. Null lets
        // other requests take their normal way.
        game.Intercept = request =>
            $"{request.RequestUri}".Contains("Config.json") ? new TaskCompletionSource<HttpResponseMessage>().Task : null;

        game.FinishBoot();

        // The boot waits at least 15 seconds for the tables before it goes on without them.
        Assert.InRange(FrameTime.RealNow, 15, 20);
    }
}
