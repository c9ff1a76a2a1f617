/*
 * Follows the boot from the first frame to the play scene, and into each way it can stop. A test
 * sets up servers, settings or the stored save, runs frames, and then either sees GameScene appear
 * or reads the failure from PreloaderScene and the preloader_error report. Recovery goes through
 * the buttons of the boot screen or through RetryPressed, after which FinishBoot has to succeed.
 * Each test makes and disposes its own game, since many need different settings.
 */
using System.Net;
using System.Text.Json.Nodes;

namespace Greenstack.Tests;

public class BootTests
{
    [Fact]
    public void ANewPlayerBootsIntoThePlaySceneOnServerTimeAndTheBarNeverGoesBack()
    {
        using var game = new TestGame();
        List<float> fills = [];
        game.RunUntil(() =>
        {
            if (PreloaderScene.Instance is { } boot)
                fills.Add(boot.ProgressBarProgress);
            return GameScene.Instance is not null;
        });

        Assert.Empty(game.Complaints);
        Assert.Equal(0.05f, fills[0]);
        // A list equal to its own sorted copy never falls, though it may stand still.
        Assert.Equal(fills.Order(), fills);
        // The play scene can take over before the bar was seen full, so its last value only has to
        // reach 0.8.
        Assert.InRange(fills[^1], 0.8f, 1);
        Assert.Equal(TestGame.StartTime.ToUnixTimeSeconds(), game.State.InstallTimestamp);
        Assert.Equal(game.Services.Backend.Now, TimeManager.TimeFractional, tolerance: 0.2);
        Assert.Equal([SoundManager.ShopTrack], game.Sound.Played);
    }

    /// <summary>
    /// A null reply stands for being offline, and its status is not used. The 502 shows that a
    /// well-formed body doesn't make up for a bad status. The last two rows are well-formed replies
    /// with status 200 whose time alone gets them refused.
    /// </summary>
    [Theory]
    [InlineData(null, null, "No Internet")]
    [InlineData("{\"data\":{},\"time\":1800000000}", HttpStatusCode.BadGateway, "time sync failed")]
    [InlineData("<html>Sign in to the hotel's network</html>", HttpStatusCode.OK, "time sync failed")]
    [InlineData("{\"data\":{},\"time\":1492646400}", HttpStatusCode.OK, "time sync failed")]
    [InlineData("{\"data\":{},\"time\":1800000000000}", HttpStatusCode.OK, "time sync failed")]
    public void AFailedBootIsReportedAndTheRetryStartsFromNothing(string? timeReply, HttpStatusCode? status, string error)
    {
        using var game = new TestGame();
        game.Settings.Offline = timeReply is null;
        game.Answer("session/time", timeReply ?? "", status ?? HttpStatusCode.OK);
        game.Run(1);
        Assert.Equal(error, Assert.Single(game.Analytics.Named("preloader_error"))["error"]);
        Assert.False(TimeManager.ServerTimeSetThisSession);
        Assert.Empty(game.World.Root.FindOverflows());
        IReadOnlyList<IGameManager> oldManagers = GameManagerController.Instance.Managers;

        (game.Settings.Offline, game.Intercept) = (false, null);
        game.World.Tap("preload-retry");
        game.FinishBoot();

        // The retry has to build new managers. One that survived from the failed attempt would
        // carry its state into the next.
        Assert.All(oldManagers, manager => Assert.Null(manager.OrNull()));
        Assert.Single(game.Sound.Played, SoundManager.ShopTrack);
    }

    [Fact]
    public void ARetryWhileThePlaySceneLoadsBootsOnceAndNeverOpensTheAbandonedScene()
    {
        using var game = new TestGame();
        game.Run(0.05);
        List<string> loaded = [];
        game.World.Scenes.Loaded += scene => loaded.Add(scene.Name);

        // The play scene is already loading when the retry comes, so that load has to be dropped.
        // If it were not, the list below would hold the play scene twice.
        game.World.Scenes.Load(PlayScene.Name);
        PreloaderScene.Required.RetryPressed();
        game.FinishBoot();

        Assert.Equal([BootScene.Definition.Name, PlayScene.Name], loaded);
    }

    [Fact]
    public void ServersThatNeverAnswerStopTheBootOnlyWhereItNeedsThem()
    {
        using var game = new TestGame();
        // This task never completes, so a request that gets it can end only by the game's own time
        // limit.
        Task<HttpResponseMessage> silence = new TaskCompletionSource<HttpResponseMessage>().Task;
        game.Intercept = _ => silence;
        // 84 frames of a quarter second outlast the time limit without a long run.
        game.Run(21, frame: 0.25);
        Assert.Equal("Timeout", Assert.Single(game.Analytics.Named("preloader_error"))["www_error"]);

        // Now only the content server is silent, and a new player's boot has to get through
        // without it.
        game.Intercept = request => $"{request.RequestUri}".Contains(LocalAddresses.ContentServer) ? silence : null;
        game.World.Tap("preload-retry");
        game.RunUntil(() => GameScene.Instance is not null, frame: 0.25);
    }

    [Fact]
    public void AnUnreadableSaveIsExplainedInThePlayersLanguage()
    {
        using var game = TestGame.Boot(new AppSettings { SkipTutorial = true, SystemLanguage = "German" });
        game.Restart();
        game.Preferences.SetString(GameStateSaveManager.GameDataPrefsKey, "{ torn");
        // The last good save has to go too, or the boot could fall back on it and never report the
        // torn one.
        game.Preferences.Delete(GameStateSaveManager.LastGoodPrefsKey);
        game.Run(1);

        Assert.True(PreloaderScene.Required.CanStartAnew);
        Assert.Equal(SupportedLanguage.German, LocalizationData.TableLanguage);
    }

    [Fact]
    public void AnUnreadableSaveStopsTheBootUntilThePlayerGivesItUp()
    {
        using var game = new TestGame();
        game.Preferences.SetString(GameStateSaveManager.GameDataPrefsKey, "{ torn");
        game.Run(1);
        game.World.Tap("preload-retry");
        game.Run(1);
        Assert.Equal("save unreadable", PreloaderScene.Required.Error);
        // Neither the failed boot nor the retry may write over the save while the player hasn't
        // given it up.
        Assert.Equal("{ torn", game.Preferences.GetString(GameStateSaveManager.GameDataPrefsKey));

        game.World.Tap("preload-start-anew");
        game.FinishBoot();

        // Starting anew keeps the torn text under a numbered key, here the first.
        Assert.Equal("{ torn", game.Preferences.GetString(GameStateSaveManager.UnreadablePrefsKey + 1));
    }

    [Fact]
    public void LosingTheNetworkInMidBootStopsAtTheStepThatNeedsIt()
    {
        using var game = new TestGame();
        // The network goes right after the time sync, so the failure must be the one of the assets
        // step.
        game.RunUntil(() => TimeManager.ServerTimeSetThisSession);
        game.Settings.Offline = true;
        game.Run(1);

        Dictionary<string, object> report = Assert.Single(game.Analytics.Named("preloader_error"));
        Assert.Equal(("assets, no internet", "NotReachable"), (report["error"], report["internet_rechability"]));
        Assert.Null(GameScene.Instance);
    }

    [Fact]
    public void ANewPlayersIntroHoldsThePlaySceneBackUntilItEnds()
    {
        using var game = new TestGame(new AppSettings());
        game.PublishDesign(design => design["TestGroups"] = new JsonArray());
        // An empty scene stands in where no intro is registered, because the loader needs one by
        // that name.
        if (!game.World.Scenes.Exists(GameSceneLoader.IntroSceneName))
            game.World.Scenes.Register(new SceneDefinition(2, GameSceneLoader.IntroSceneName, _ => { }));
        game.RunUntil(() => GameSceneLoader.instance is { IntroLoaded: true });
        // Half a second with the intro loaded gives the play scene time to appear if nothing held
        // it back.
        game.Run(0.5);
        Assert.Null(GameScene.Instance);

        GameSceneLoader.instance?.UnloadIntro();
        game.FinishBoot();
        Assert.Null(game.World.Root.FindChild(GameSceneLoader.IntroSceneName));
    }

    /// <summary>
    /// Only a required version above the build's own forces the upgrade, and an empty one demands
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData("999.0", true)]
    [InlineData("0.9", false)]
    [InlineData("", false)]
    public void AnOutdatedBuildIsSentToTheStore(string requiredVersion, bool isForced)
    {
        using var game = new TestGame();
        game.PublishDesign(design => design["Defaults"]![nameof(DefaultSettings.AndroidRequiredVersion)] = requiredVersion);
        game.FinishBoot();

        Assert.Equal(isForced, PopupController.Required.IsVisible(nameof(PopupForceUpgrade)));
        Assert.Equal(isForced ? 1 : 0, game.Analytics.Named("force_upgrade").Count);
    }
}
