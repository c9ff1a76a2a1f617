/*
 * Covers the ways in which a saved game can replace the current one: a connected account, a pushed
 * link and an order that the backend gives at session start. It also covers the Facebook reward
 * and the Firebase sign-in. Most tests mark a game by its Tokins, for example 777 in the save and
 * 5 in the running game, so that the balance tells which one is loaded. A restore restarts the
 * game, so tests wait with AwaitRestart, FinishBoot or RunUntil before they read State again.
 */
using System.Net;
using Greenstack.Services;

namespace Greenstack.Tests;

using static Greenstack.Tests.SocialDriver;

public sealed class CloudSaveTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    /// <summary>
    /// Looks on disk at each call for the copies that a restore keeps of the games it replaces.
    /// </summary>
    private static string[] ReplacedSaves => Directory.GetFiles(DataFolder.Current.Path, "*.json", SearchOption.AllDirectories)
        .Where(path => path.Contains(SaveRestorer.ReplacedFolder)).ToArray();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("Play Games")]
    [InlineData("Facebook")]
    public void ANewDeviceFindsTheAccountsGameAndKeepsTheOneItReplaces(string service)
    {
        game.State.Tokins = 777;
        string veteran = game.State.PlayerID;
        Connect(service, "popup-signin-succeed");
        game.World.Quit();
        // Wiping the preferences before the restart plays a new device, where the game starts as
        // another player.
        game.Preferences.DeleteAll();
        game.Restart(killed: true).FinishBoot().State.Tokins = 5;
        string newcomer = game.State.PlayerID;

        Connect(service, "popup-signin-succeed");
        game.Press("popup-settings-find-save");
        // Finding a save changes nothing yet; the game is replaced once the player taps to load
        // it.
        Assert.Equal(newcomer, game.State.PlayerID);
        // This alert arrives just before the restart and has to be shown after it.
        game.Push(("alert", "Still here"));
        game.World.Tap("popup-cloud-load");
        // The pattern also copes with the moment in the restart when there is no live state.
        game.RunUntil(() => LiveState.OrNull is { Tokins: 777 });

        Assert.Equal(veteran, game.FinishBoot().State.PlayerID);
        Assert.Equal(5, GameState.Parse(File.ReadAllText(Assert.Single(ReplacedSaves))).Tokins);
        Assert.Equal(newcomer, Assert.Single(game.Analytics.Named("cloud_save_restore"))["og_player_id"]);
        game.RunUntil(() => Message == "Still here", atMostSeconds: 2);
    }

    /// <summary>
    /// The cloud holds a game of 1000 seconds. At 1060 the local game is ahead and nothing is
    /// offered; at 940 the cloud is ahead and its save is.
    /// </summary>
    [Theory]
    [InlineData(60, "Only clouds up here")]
    [InlineData(-60, "We found a saved game!")]
    public void ACloudSaveOfTheCurrentGameIsOfferedOnlyIfItGotFurther(int secondsPlayedSince, string answer)
    {
        game.State.TimeSpentInGame = 1000;
        GameStateSaveManager.Instance.SaveRespectively(doLocalSave: true, doCloudSave: true);
        // Lets the cloud save reach the backend before the local game moves on.
        game.Run(0.6);
        game.State.TimeSpentInGame += secondsPlayedSince;
        GameStateSaveManager.Instance.Save();

        PopupCloudSave screen = PopupController.Required.Create<PopupCloudSave>();
        game.Run(0.6);

        Assert.Contains(answer, screen.Owner.Texts());
    }

    [Theory]
    [InlineData(true, "popup-connection-description")]
    [InlineData(false, "preload-server")]
    public void ALookForSavesThatCouldNotBeMadeFindsNeitherOneNorNoneAndSaysWhy(bool isOffline, string reasonKey)
    {
        game.Settings.Offline = isOffline;
        // The failing answer is set in both cases, but without the internet the screen has to name
        // the connection as the reason.
        game.Answer("findSave", "", HttpStatusCode.ServiceUnavailable);
        PopupCloudSave screen = PopupController.Required.Create<PopupCloudSave>();
        game.Run(1);

        Assert.Contains("Nobody’s answering", screen.Owner.Texts());
        Assert.Contains(LocalizationController.GetText(reasonKey), screen.Owner.Texts());
        Assert.DoesNotContain("Only clouds up here", screen.Owner.Texts());
    }

    [Theory]
    [InlineData("popup-signin-succeed", 25, "Connected with Facebook")]
    [InlineData("popup-signin-fail", 0, "Couldn’t connect with Facebook.")]
    [InlineData("popup-signin-cancel", 0, null)]
    public void OnlyTheFirstFacebookConnectionPays(string choice, int reward, string? said)
    {
        int gems = game.State.Gems;
        Connect("Facebook", choice);
        Assert.Equal(said, Said);
        Assert.Equal((gems + reward, reward > 0 ? 2 : 0), (game.State.Gems, FriendStateManager.Instance.FriendCount));

        // Logging out and connecting again must not pay a second time, and neither must the
        // restart.
        FacebookManager.Instance.Logout();
        Connect("Facebook", choice);
        game.Restart().FinishBoot();

        Assert.Equal(gems + reward, game.State.Gems);
        Assert.Equal(reward > 0 ? "true" : "false", game.Analytics.UserProperties["is_fb_connected"]);
    }

    /// <summary>
    /// The last text is cut off in the middle and holds marked tokens, which the end of the test
    /// looks for in the logs.
    /// </summary>
    [Theory]
    [InlineData("{}")]
    [InlineData("null")]
    [InlineData("""{"PlayerMetaData":{"fb_token":"SECRET1","fire_auth": "SECRET2""")]
    public void AnInvalidSaveIsIgnoredWhereverItComesFrom(string text)
    {
        GameState state = game.State;
        string reply = GameJson.Write(new { data = new { saveData = text, force_restore = text } });
        // The same bad text comes by three routes: as the save found in the cloud, as the restore
        // ordered at session start, and in the pushed link.
        game.Intercept = request => request.RequestUri?.Segments[^1] is "findSave" or "start" ? TestGame.Reply(reply) : null;

        game.Push(("restore", "1"), ("restoreJSON", text));
        game.Run(1);
        // A new install starts no session, so the flag is cleared for the short absence to bring
        // the call to "start".
        state.IsNewInstall = false;
        game.StayAway(TimeSpan.FromSeconds(2));
        PopupCloudSave screen = PopupController.Required.Create<PopupCloudSave>();
        game.Run(1);

        // The very same object shows that no restore took place, not even one with equal contents.
        Assert.Same(state, game.State);
        Assert.Contains("Only clouds up here", screen.Owner.Texts());
        // One failure comes from the link and one from the session. The look in the cloud reports
        // none and simply finds no game.
        Assert.Equal(2, game.Analytics.Named("admin_restore_fail").Count);
        // A save can hold tokens, so neither the report nor the complaints may quote its text.
        Assert.DoesNotContain(
            "SECRET", GameJson.Write(game.Analytics.Named("admin_restore_fail")) + string.Concat(game.Complaints));
    }

    [Fact]
    public void ARestoreLinkWaitsForTheInternetAndIsObeyedOnce()
    {
        game.State.Tokins = 777;
        // Saved while the balance is 777 and then lowered to 5, so a restore can be told from the
        // running game.
        string save = GameStateSaveManager.Instance.Save()!;
        game.State.Tokins = 5;
        game.Settings.Offline = true;
        game.Push(("restore", "1"), ("restoreJSON", save), ("playerId", "aaaaa-bbbbb-ccccc"));
        game.Run(1);
        Assert.Equal(5, game.State.Tokins);

        game.Settings.Offline = false;
        game.AwaitRestart();
        game.Run(1);

        // The player ID comes from the link and replaces the one inside the save.
        Assert.Equal((777, "aaaaa-bbbbb-ccccc"), (game.State.Tokins, game.State.PlayerID));
        Assert.Single(game.Analytics.Named("admin_restore"));
    }

    [Fact]
    public void ARestoreCorrectsAnIdWithMarkupAndADateInMilliseconds()
    {
        const string Markup = "<size=60><color=red>evil";
        // Turns seconds into milliseconds; after the restore the date has to be in seconds again.
        game.State.InstallTimestamp *= 1000;
        string save = GameStateSaveManager.Instance.Save()!.Replace(game.State.PlayerID, Markup);

        // The link carries the same markup as the save, so neither source offers a usable ID and
        // the game has to end up with a plain one.
        game.Push(("restore", "1"), ("restoreJSON", save), ("playerId", Markup));
        game.FinishBoot().Run(1);

        Assert.Single(game.Analytics.Named("admin_restore"));
        Assert.Matches("^[-0-9a-f]+$", game.State.PlayerID);
        Assert.InRange(game.State.InstallTimestamp, TimeManager.Time - 100, TimeManager.Time);
        Assert.NotEmpty(LinkActionManager.Instance.ActionProcessors);
    }

    [Fact]
    public void AReturningPlayerStartsASessionAndAgainOnlyAfterTheInterval()
    {
        SessionOrders orders = game.Services.Backend.Players.Orders;
        orders.Next = SessionOrder.SupportGift;
        game.Run(1);
        // The order is still waiting, which shows that a new install asked for no session.
        Assert.Equal(SessionOrder.SupportGift, orders.Next);

        game.Restart().FinishBoot().Run(1);
        game.Press("label-collect");
        Assert.Equal(100, Assert.Single(game.Analytics.Named("admin_reward_collected"))["gems_awarded"]);

        orders.Next = SessionOrder.ForcedRestore;
        game.StayAway(TimeSpan.FromSeconds(1));
        game.Run(1);
        // An absence of one second is shorter than the interval, so no session starts and the
        // order stays.
        Assert.Equal(SessionOrder.ForcedRestore, orders.Next);

        string playerId = game.State.PlayerID;
        game.StayAway(TimeSpan.FromSeconds(SessionStartManager.Instance.SessionStartPollInterval));
        game.AwaitRestart();
        Assert.Equal(playerId, game.State.PlayerID);
        // Even a restore to the same player keeps a copy of the game it replaces.
        Assert.Single(ReplacedSaves);
    }

    [Fact]
    public void ARestoreThatTheBackendOrdersAtEverySessionIsCarriedOutOnceUntilTheOrderChangesOrEnds()
    {
        game.State.Tokins = 777;
        string save = GameStateSaveManager.Instance.Save()!;
        game.State.Tokins = 5;
        Order(save);
        game.AwaitRestart();
        Assert.Equal(777, game.State.Tokins);

        // Meanwhile the player loads another game of theirs.
        game.State.Tokins = 42;
        SaveRestorer.Restore(GameState.Parse(GameStateSaveManager.Instance.Save()!), game.State.PlayerID);
        game.FinishBoot().Run(5);
        // The same order again, word for word, must not undo the game that the player has loaded
        // since.
        Order(save);
        game.Run(5);
        Assert.Equal(42, game.State.Tokins);

        // The added space changes the text of the order but not the game in it, which is enough to
        // make it a new order.
        Order($"{save} ");
        game.AwaitRestart();
        Assert.Equal(777, game.State.Tokins);

        game.State.Tokins = 42;
        // A session without an order ends the old one, so the same text counts as new afterwards.
        Order("");
        game.Run(5);
        Order($"{save} ");
        game.AwaitRestart();
        Assert.Equal(777, game.State.Tokins);

        // The answer is set first because the restart is what makes the game ask for it. The
        // restore then brings a further restart, which the caller awaits.
        void Order(string restore)
        {
            game.Answer("session/start", GameJson.Write(new { data = new { force_restore = restore } }));
            game.Restart().FinishBoot();
        }
    }

    [Fact]
    public void TheFirebaseSignInIsTriedAtMostOnceAMinuteAndItsTokenGoesWithEveryCall()
    {
        game.Services.Backend.Players.Fail = true;
        game.Restart().FinishBoot().Run(1);
        FirebaseManager.Instance.Authenticate();
        game.Run(1);
        game.Services.Backend.Players.Fail = false;

        // The backend works again, but less than a minute has passed since the failed try, so this
        // call must not sign in.
        FirebaseManager.Instance.Authenticate();
        game.Run(1);
        Assert.Equal("", FirebaseManager.UserId);
        // One second more than the minute; on its return the game signs in without being asked.
        game.StayAway(TimeSpan.FromSeconds(61));
        game.Run(1);

        Assert.Equal(game.State.PlayerID, FirebaseManager.UserId);
        Assert.Equal(game.Preferences.GetString(FirebaseManager.TokenKey), World.Get<IBackendIdentity>().FirebaseToken);
        Assert.NotEmpty(FirebaseManager.AuthToken!);
    }

    [Fact]
    public void TheFirebaseSignInAlsoCompletesFromWorkerThreads()
    {
        game.Restart();
        // Set between the restart and the end of the boot, so that the sign-in during the boot
        // already answers from other threads.
        StandIns.Firebase.WorksInBackground = true;
        game.FinishBoot().Push(("alert", "Hello"));

        // Worker threads run in real time, which game time cannot hurry. The game is therefore
        // stepped until the message shows, for up to thirty real seconds.
        Assert.True(SpinWait.SpinUntil(HasHeard, TimeSpan.FromSeconds(30)));

        bool HasHeard()
        {
            game.Step();
            return Message == "Hello";
        }
    }

    /// <summary>
    /// Goes through the settings as a player would. Screens left open are closed first, since they
    /// could cover the button.
    /// </summary>
    private void Connect(string service, string choice)
    {
        game.CloseScreens();
        game.Press("Settings");
        game.Press(service);
        game.Press(choice);
    }
}
