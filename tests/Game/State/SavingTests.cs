/*
 * Checks that progress reaches the preferences and the backend, and comes back from them after a
 * quit, a kill or damage. Most tests change the live state, restart the booted game and compare
 * what was loaded. A plain restart stands for quitting, which saves, while a killed one leaves the
 * stored text as it was. Damage is therefore written just before a kill, since a quit would save
 * over it. Tests of damaged files provide their own Preferences on a real path, and must provide
 * them again after the restart.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Greenstack.Tests;

public sealed class SavingTests : IDisposable
{
    private const string SaveKey = GameStateSaveManager.GameDataPrefsKey;

    private readonly TestGame game = TestGame.Boot();

    private static GameStateSaveManager Saves => GameStateSaveManager.Instance;

    /// <summary>
    /// Parses the stored text afresh on each call, so it shows what a kill would leave and not the
    /// live state.
    /// </summary>
    private GameState Stored => GameState.Parse(game.Preferences.GetString(SaveKey));

    public void Dispose() => game.Dispose();

    [Fact]
    public void ThePlayersProgressSurvivesQuitting()
    {
        game.State.AddTokins(7, "test");
        game.OpenShop("2");
        (string id, string? saveId) = (game.State.PlayerID, game.State.SaveID);

        game.Restart().FinishBoot();

        Assert.Matches("^[0-9a-f]{5}(-[0-9a-f]{5}){2}$", id);
        Assert.Equal((id, saveId, 7), (game.State.PlayerID, game.State.SaveID, game.State.Tokins));
        Assert.False(game.State.IsNewInstall);
        // A rate above zero shows that the planted table came back along with the unlocked
        // location.
        Assert.True(game.State.FindLocationState("2")?.Rate() > 0);
    }

    [Fact]
    public void AKillLosesOnlyWhatCameAfterTheIntervalSave()
    {
        game.State.Tokins = 1;
        // One second more than the interval makes sure that the save with 1 tokin has happened.
        // The 2 set afterwards is lost in the kill.
        game.Run(Saves.LocalSaveInterval + 1, frame: 0.25);
        game.State.Tokins = 2;

        Assert.Equal(1, game.Restart(killed: true).FinishBoot().State.Tokins);
    }

    [Fact]
    public void RequestsOfOneFrameAreSavedTogetherAtItsEnd()
    {
        game.State.Tokins = 1;
        Saves.RequestSave();
        GameEvents.Trigger_PlotAssigned(1);
        // This change comes after both requests and is still saved, because the state is written
        // at the end of the frame and not when a save is asked for.
        game.State.Tokins = 2;
        Assert.Equal(0, Stored.Tokins);

        game.Step();
        Assert.Equal(2, Stored.Tokins);
    }

    [Fact]
    public void GemsAndWhatTheyBoughtSurviveAKill()
    {
        game.State.AddGems(500, arePaid: false, "test");
        game.Step();
        Assert.Equal(game.State.Gems, Stored.Gems);

        Assert.True(GameSettingsManager.Instance.Settings.StoreBudOffers[0].TryBuy());
        Assert.True(GlobalAdBoostManager.Instance.TryBuyExtension());
        // One frame is all that the purchases get before the kill, far less than the save
        // interval, so spending must ask for a save itself.
        game.Step();
        (int gems, int tokins) = (game.State.Gems, game.State.Tokins);
        game.Restart(killed: true).FinishBoot();

        Assert.Equal((gems, tokins), (game.State.Gems, game.State.Tokins));
        Assert.True(GlobalAdBoostManager.Instance.LocationBoostTimeRemaining("1") > 0);
    }

    /// <summary>
    /// The booted game already counts one session. Leaving for an unknown reason makes it two and
    /// stores the 5 tokins, while a video ad leaves the count at 1 and the stored tokins at 0.
    /// </summary>
    [Theory]
    [InlineData(AppBackgroundReason.Unknown, 2, 5)]
    [InlineData(AppBackgroundReason.VideoAd, 1, 0)]
    public void LeavingTheGameCountsASessionAndSavesButAVideoDoesNot(AppBackgroundReason reason, int sessions, int storedTokins)
    {
        game.State.Tokins = 5;
        GameStateManager.LostFocusReason = reason;
        game.World.SetPaused(true);

        Assert.Equal((sessions, storedTokins), (game.State.SessionCount, Stored.Tokins));
    }

    /// <summary>
    /// The second and third texts are valid JSON, yet they must be refused like the one that is cut
    /// off, or the player would silently start from nothing.
    /// </summary>
    [Theory]
    [InlineData("{\"SaveID\": \"cut off")]
    [InlineData("{}")]
    [InlineData("null")]
    [InlineData("")]
    public void AnUnreadableSaveStopsTheBootAndIsKeptEvenAfterANewStart(string damaged)
    {
        game.Preferences.SetString(SaveKey, damaged);
        // Without this the boot would recover from the last good copy and never show the error.
        game.Preferences.Delete(GameStateSaveManager.LastGoodPrefsKey);
        game.Restart(killed: true).RunUntil(() => PreloaderScene.Instance?.Error is not null);
        // A new design, a spell in the background and a minute of play time could each set off a
        // reload or a save. None of them may touch the damaged text or log another kind of error.
        game.PublishDesign(_ => { });
        game.StayAway(TimeSpan.FromSeconds(1));
        game.Run(60, frame: 0.25);
        Assert.All(game.Logged.Errors, error => Assert.StartsWith("A saved game could not be read", error));
        // This time the game quits in the ordinary way, which must not save over the damaged text
        // either.
        game.Restart().RunUntil(() => PreloaderScene.Instance?.Error is not null);

        Assert.Equal(damaged, game.Preferences.GetString(SaveKey));
        Assert.Equal(damaged.Length, game.Analytics.Named("game_state_load_fail")[0]["data_length"]);

        PreloaderScene.Required.StartAnewPressed();
        game.RunUntil(() => GameScene.Instance is not null);

        Assert.Equal("1", Stored.CurrentLocationId);
        // The damaged text moves to a numbered key when the new game takes over the save's own
        // key. The default would show up here if no copy had been kept.
        Assert.Equal(damaged, game.Preferences.GetString(GameStateSaveManager.UnreadablePrefsKey + 1, "not kept"));
    }

    [Fact]
    public void ADamagedSaveFallsBackOnTheLastOneThatWasRead()
    {
        game.State.Tokins = 7;
        // The quit saves the 7 tokins, and the boot that reads them makes that save the last good
        // one.
        game.Restart().FinishBoot();
        game.Preferences.SetString(SaveKey, "damaged");

        game.Restart(killed: true).FinishBoot();

        Assert.Equal(7, game.State.Tokins);
        // The player is told of the recovery, and the damaged text is kept under the first
        // numbered key.
        Assert.True(PopupController.Required.IsVisible(nameof(PopupMessage)));
        Assert.Equal("damaged", game.Preferences.GetString(GameStateSaveManager.UnreadablePrefsKey + 1));
    }

    [Fact]
    public void ARecoveryNeverSetsTheCloudSaveBack()
    {
        // The save read by this boot has no tokins yet. If a recovery went back to it and sent it
        // on, the backend would lose the 5000 earned later.
        game.Restart().FinishBoot();
        game.State.Tokins = 5000;
        // Long enough for the backend to get the 5000 before the local save is damaged.
        game.Run(Saves.CloudSaveInterval + 100, frame: 0.3);
        game.Preferences.SetString(SaveKey, "damaged");

        game.Restart(killed: true).FinishBoot().Run(1);

        Assert.Equal(5000, game.State.Tokins);
        Assert.Equal(5000, GameState.Parse(game.Services.Backend.Saves.Find(game.State.PlayerID)!).Tokins);
    }

    /// <summary>
    /// The rows break the save's own text, rename its key, break the whole file and empty it, and
    /// all must lead to the backup's 2 tokins. The last row finds nothing to replace, so the file
    /// stays whole and gives 3.
    /// </summary>
    [Theory]
    [InlineData("\"GameDataV2\": \"{", "\"GameDataV2\": \"", 2)]
    [InlineData("\"GameDataV2\":", "\"GameDataV3\":", 2)]
    [InlineData("\"GameDataV2\":", "cut", 2)]
    [InlineData(null, "{}", 2)]
    [InlineData("nothing", "at all", 3)]
    public void ADamagedFileGivesWayToItsBackupWhichStaysGood(string? part, string damage, int tokins)
    {
        string path = DataFolder.Current.FileNamed("on-disk.json");
        Preferences store = World.Provide(new Preferences(path));
        // Each round ends in a write of its own, which leaves 3 tokins in the file, 2 in its
        // backup and 1 in the cloud. The number loaded thus tells which source was used. The loop
        // ends with 4 in the live state, which the kill discards.
        for (game.State.Tokins = 1; game.State.Tokins <= 3; game.State.Tokins++)
        {
            game.Step();
            Saves.Save();
            if (game.State.Tokins == 1)
                Saves.SaveCloud();
            store.FlushAndWait();
        }

        File.WriteAllText(path, part is null ? damage : File.ReadAllText(path).Replace(part, damage));
        game.Restart(killed: true);
        store = World.Provide(new Preferences(path));
        game.Step();
        // This write comes after the damaged file was read. It must not push that file over the
        // good backup, so the backup is taken here, before the boot goes on.
        store.FlushAndWait();
        string backup = store.ConsultCopies()[0][SaveKey];
        game.FinishBoot();

        Assert.Equal(tokins, game.State.Tokins);
        Assert.Equal(tokins, GameState.Parse(backup).Tokins);
        // Only a recovery is announced; the undamaged file with its 3 tokins loads without a
        // message.
        Assert.Equal(tokins < 3, PopupController.Required.IsVisible(nameof(PopupMessage)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TwoDamagedFilesLeadToTheLastGoodCopyOrToTheBackendsSave(bool isWrittenByAnOlderBuild)
    {
        string path = DataFolder.Current.FileNamed("on-disk.json");
        Preferences store = World.Provide(new Preferences(path));
        string id = game.State.PlayerID;
        game.State.Tokins = 7;
        Saves.Save();
        Saves.SaveCloud();
        // The changing number gives each flush something to write, so the save passes from the
        // file into its backup as well.
        for (int save = 0; save < 3; save++)
        {
            store.SetInt("count", save);
            Assert.True(store.FlushAndWait());
        }

        // Without this folder neither file has a copy to fall back on, and only the backend still
        // holds the 7 tokins.
        if (isWrittenByAnOlderBuild)
            Directory.Delete(path + ".values", recursive: true);
        // Both files are cut off inside the save, but the player's ID can still be read in them.
        // The ID has to survive, since the backend's save is found by it.
        foreach (string file in (string[])[path, path + ".bak"])
            File.WriteAllText(file, $"{{ \"PlayerId\": \"{id}\", \"GameDataV2\": \"{{");
        game.Restart(killed: true);
        World.Provide(new Preferences(path));
        // Waits for either outcome, the error or the game, because only the case without copies
        // stops the boot.
        game.RunUntil(() => PreloaderScene.Instance?.Error is not null || GameScene.Instance is not null);
        if (isWrittenByAnOlderBuild)
        {
            PreloaderScene.Required.StartAnewPressed();
            game.FinishBoot().Run(2);
            game.World.Tap("popup-cloud-load");
            // There may be no live state while the cloud save is being loaded, so the pattern has
            // to allow for null.
            game.RunUntil(() => LiveState.OrNull is { Tokins: 7 });
        }

        game.FinishBoot();
        Assert.Equal((id, 7), (game.State.PlayerID, game.State.Tokins));
        Assert.Equal(!isWrittenByAnOlderBuild, Saves.WasRecoveredFromCopy);
    }

    /// <summary>
    /// Here both files are replaced by valid JSON without the progress, and the folder of long
    /// values stays. The 7 tokins must come from a copy in it, not from the backend, as the
    /// recovery flag shows.
    /// </summary>
    [Fact]
    public void ASaveSetAsideByAnOlderBuildIsFoundAgain()
    {
        string path = DataFolder.Current.FileNamed("on-disk.json");
        Preferences store = World.Provide(new Preferences(path));
        game.State.Tokins = 7;
        Saves.Save();
        Saves.SaveCloud();
        for (int save = 0; save < 3; save++)
        {
            store.SetInt("count", save);
            Assert.True(store.FlushAndWait());
        }

        // An older build can't read the names of the long values' files, sets both of its own files aside and writes new ones.
        foreach (string file in (string[])[path, path + ".bak"])
            File.WriteAllText(file, $$"""{ "{{SaveKey}}": "" }""");
        game.Restart(killed: true);
        World.Provide(new Preferences(path));
        game.FinishBoot();

        Assert.Equal((7, true), (game.State.Tokins, Saves.WasRecoveredFromCopy));
    }

    [Fact]
    public void ATableWithMoreWorkersThanTheShopCouldPutUpIsDamage()
    {
        string sound = game.Preferences.GetString(SaveKey);
        game.State.CurrentLocationState.FindOrCreatePlot(1).ExtraWorkers = 5000;

        // The number fits its type, so it is the check of the record's content that has to refuse
        // it. The unchanged save is parsed afterwards to show that nothing else is at fault.
        Assert.Throws<JsonException>(() => GameState.Parse(GameJson.Write(game.State)));
        Assert.NotNull(GameState.Parse(sound));
    }

    [Fact]
    public void LookingUpAPlotThatDoesNotExistDoesNotSpoilTheSave()
    {
        game.State.Tokins = 7;
        // Looking up plot 0 may not leave a record that the next boot refuses. If it did, the
        // recovery flag would be set.
        game.State.CurrentLocationState.FindOrCreatePlot(0);

        game.Restart().FinishBoot();

        Assert.Equal((7, false), (game.State.Tokins, Saves.WasRecoveredFromCopy));
    }

    [Fact]
    public void ARecordThatCouldNotBeReadAgainIsNotSavedAndTheQuitScreenSaysSo()
    {
        string before = game.Preferences.GetString(SaveKey);
        // A negative count would be refused on loading, so the save returns null and leaves the
        // earlier text in place.
        game.State.CurrentLocationState.ExpansionsAdded = -1;

        Assert.Null(Saves.Save());
        // The count is valid again when the quit screen opens, yet the screen must still report
        // that progress is unsaved.
        game.State.CurrentLocationState.ExpansionsAdded = 0;
        PopupQuitGame quit = PopupController.Required.Create<PopupQuitGame>();
        game.Step();

        Assert.Equal(before, game.Preferences.GetString(SaveKey));
        Assert.Contains(LocalizationController.Format("popup-quit-unsaved"), quit.Owner.Texts());
    }

    [Fact]
    public void StartingAnewLeavesTheOldCloudSaveAloneAndOffersIt()
    {
        string oldId = game.State.PlayerID;
        game.State.Tokins = 7;
        // Restarting and running for a second brings the 7 tokins to the backend, where they must
        // stay under the old ID.
        game.Restart().FinishBoot().Run(1);
        game.Preferences.SetString(SaveKey, "damaged");
        game.Preferences.Delete(GameStateSaveManager.LastGoodPrefsKey);
        game.Restart(killed: true).RunUntil(() => PreloaderScene.Instance?.Error is not null);

        // The search for an old save fails with an error. That is no proof that there is none, so
        // the player must not be told so.
        game.Answer("findSave", """{ "data": { "error": "The cloud is being repaired" } }""");
        PreloaderScene.Required.StartAnewPressed();
        game.RunUntil(() => GameScene.Instance is not null);
        game.Run(1);

        Assert.Equal(7, GameState.Parse(game.Services.Backend.Saves.Find(oldId)!).Tokins);
        game.FinishBoot().Run(2);
        Assert.DoesNotContain(LocalizationController.Format("popup-cloud-none"), PopupController.Required.Owner.Texts());

        // Without an answer it is offered again at the next start.
        game.Intercept = null;
        game.Restart().FinishBoot().Run(2);
        // A tap beside the offer must not dismiss it.
        game.World.TapAt(new Vector2(20, 200));
        game.World.Tap("popup-cloud-load");
        game.RunUntil(() => LiveState.OrNull is { Tokins: 7 });
        Assert.Equal(oldId, game.FinishBoot().State.PlayerID);
    }

    [Fact]
    public void ADamagedPreferenceFileIsNotTakenForANewInstall()
    {
        // The new preferences are provided before the restarted boot gets to read any, so it finds
        // only the garbage, with no backup beside it.
        game.Restart();
        string path = DataFolder.Current.FileNamed("lost.json");
        File.WriteAllText(path, "garbage");
        World.Provide(new Preferences(path));

        // Waiting for the game as well lets a boot that wrongly starts anew fail at the assertion
        // instead of running out of time.
        game.RunUntil(() => PreloaderScene.Instance?.Error is not null || GameScene.Instance is not null);

        Assert.True(Saves.IsSaveUnreadable);
    }

    [Fact]
    public void InvalidCashBecomesTheLargestPossibleAmount()
    {
        game.State.CurrentCountryState.Cash = double.NaN;
        game.Restart().FinishBoot().Step();

        // The ceiling is the largest float, about 3.4e38, although the amount is a double. It is
        // reported once, not again in the frame after the boot.
        Assert.Equal(float.MaxValue, game.State.CurrentCountryState.Cash);
        Assert.Single(game.Analytics.Named("cash_nan"));
    }

    [Fact]
    public void LookingAtAnotherSaveChangesNothingAndRestoringItReplacesEverything()
    {
        JsonNode other = JsonNode.Parse(game.Preferences.GetString(SaveKey))!;
        other["PlayerID"] = "other";
        other["Tokins"] = 99;
        other["AllEventCompletedState"] = JsonNode.Parse("""[{"eid": "event2", "rt": "Trophy4"}]""");
        game.State.FindOrCreateEventCompletedState("event1", "Trophy1");
        game.Preferences.SetString("leftover", "x");

        // Parsing must build a separate record. If it shared anything with the live game, the
        // event or the ID of the other save would show up there.
        GameState record = GameState.Parse(other.ToJsonString());
        Assert.NotEqual("other", game.State.PlayerID);
        Assert.Equal("event1", Assert.Single(game.State.AllEventCompletedState).Key);

        Assert.True(Saves.LoadGameState(record, record.PlayerIDWhenSaved));
        // The quit must not save the old live state over the record just restored. The leftover
        // value has to go too, since a restore replaces the other preferences as well.
        game.Restart().FinishBoot();

        Assert.Equal(("other", 99), (game.State.PlayerID, game.State.Tokins));
        Assert.Equal("event2", Assert.Single(game.State.AllEventCompletedState).Key);
        Assert.False(game.Preferences.Has("leftover"));
    }

    [Fact]
    public void RestoringAnInvalidSaveChangesNothing()
    {
        string before = game.Preferences.GetString(SaveKey);

        Assert.False(Saves.LoadGameState(null, "other"));
        // A blank record is refused like a missing one, before the stored text or the player's ID
        // changes.
        Assert.False(Saves.LoadGameState(new GameState(), "other"));
        Assert.Equal(before, game.Preferences.GetString(SaveKey));
        Assert.NotEqual("other", game.State.PlayerID);
    }

    [Fact]
    public void TheBackendGetsTheSaveOnItsIntervalButNotWhileOffline()
    {
        int sent = 0;
        // Lets the requests of the boot pass before counting starts.
        game.Run(2);
        game.Intercept = request =>
        {
            sent += $"{request.RequestUri}".Contains("players/data/save") ? 1 : 0;
            return null;
        };

        game.Settings.Offline = true;
        game.Run(Saves.CloudSaveInterval * 2, frame: 0.25);
        game.Settings.Offline = false;
        // A save that fell due while offline is not sent at once on coming back; the next one
        // follows a full interval later.
        game.Run(1);
        Assert.Equal(0, sent);

        game.Run(Saves.CloudSaveInterval, frame: 0.25);
        Assert.Equal(1, sent);
    }

    [Fact]
    public void EveryNestedRecordSurvivesTheSavedForm()
    {
        GameState state = game.State;
        EventState eventState = state.FindOrCreateEventState("event1");
        eventState.FindOrCreateStrainState(state.AllStrains.Keys.First()).EventSeedCount = 3;
        eventState.FindOrCreateManagerState(state.AllManagers.Keys.First());
        eventState.RewardGoalState.Add(new() { RewardKey = "r", TargetValue = 4 });
        eventState.EventOffers.Add(new() { OfferId = "o", PurchaseCount = 2 });
        state.FindOrCreateTournamentState("t").Leaderboard = new() { PlayerRank = 3, TopRows = [new() { Nickname = "Ann" }] };
        state.FindOrCreateGoalSlot(2).GoalState = new() { GoalId = "g", LootDrop = new() { DroppedValue = 5 } };
        state.FindOrCreateFreeDeliverySlot(3).DeliveryState = new() { DeliverySettingKey = "d" };
        state.FindDailyDealSlot(4).AssignedOffer = "deal";
        state.ActiveConsumableBoosts.Add(new("boost"));
        state.Friends = [new() { Name = "Bob", TrophySummary = new() { GoldCount = 1 } }];

        string text = GameJson.Write(state);
        JsonNode saved = JsonNode.Parse(text)!;

        // Comparing the text before and after a round trip catches what the reader drops. What the
        // writer leaves out is missing from both, so some values are also looked up in the JSON
        // itself.
        Assert.Equal(text, GameJson.Write(GameState.Parse(text)));
        // So that nothing is added to the saves, or dropped from them, unnoticed. A new saved field adds one.
        Assert.Equal(116, saved.AsObject().Count);
        Assert.Equal(3, (int?)saved["AllTournamentState"]?["t"]?["PlayerRank"]);
        // Only the goal slots that were asked for are listed, so slot 2 stands first and carries
        // its number, while daily deal 4 stands fourth.
        Assert.Equal(2, (int?)saved["GoalSlots"]?[0]?["idx"]);
        Assert.Equal(5, (double?)saved["GoalSlots"]?[0]?["gs"]?["ld"]?["dv"]);
        Assert.Equal("deal", (string?)saved["DailyDealSlots"]?[3]?["AssignedOffer"]);
    }
}
