/*
 * Checks the screen that reveals the contents of a crate card by card and ends with a summary.
 * Open starts a crate by its skin and lets the entrance run briefly, while other tests pass a
 * strain, a box id or a box built on the spot. Taps move the show forward until Summary is set,
 * which the loops use as their end. The contents belong to the player from the moment the crate is
 * opened, so the show may be killed, replaced or skipped without changing what is paid.
 */
namespace Greenstack.Tests;

public sealed class CrateScreenTests : IDisposable
{
    /// <summary>
    /// A point away from the buttons, for taps that should only move the show forward.
    /// </summary>
    private static readonly Vector2 Anywhere = new(20, 500);

    private readonly TestGame game = TestGame.Boot();

    private static PopupController Popups => PopupController.Required;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0)]
    [InlineData(0.1)]
    [InlineData(1.5)]
    public void AtAnyPaceOfTappingEveryCardShowsItsFaceOnce(double pause)
    {
        PopupCrateOpen screen = Open(CrateSkinType.Crate6);
        List<LootDropData?> revealed = [];
        // Reads the card at the moment its face appears, because the stage uses the same card for
        // the next drop.
        screen.Stage!.CardAnimator.Revealed += () => revealed.Add(screen.Stage.Card.DropSetting);
        int tokins = game.State.Tokins;

        for (int taps = 0; screen.Summary is null; taps++)
        {
            // Turns a screen that no longer reacts into a failed test instead of an endless loop.
            Assert.True(taps < 40, "The screen sticks.");
            game.World.TapAt(Anywhere);
            game.Run(pause, frame: 0.05);
        }

        Assert.True(revealed.Count > 5);
        Assert.Equal(screen.Summary.Items.Select(item => item.DropSetting), revealed);
        game.Run(1, frame: 0.1);
        game.World.TapAt(Anywhere);
        game.Run(1, frame: 0.1);
        Assert.False(Popups.IsSomethingBeingShown, "A new strain is announced by its card and by no further screen.");
        // The balance was read after the crate had been opened, so the show itself must not pay
        // anything.
        Assert.Equal(tokins, game.State.Tokins);
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void AFreeCrateIsNeitherLostNorRepeatedWhenTheGameIsKilledDuringTheShow()
    {
        StoreDoor.Open(PopupStoreGoToSelection.Chest);
        game.Run(1, frame: 0.1);
        game.World.Tap(Popups.Owner.FindBelow<FreeCrateUIController>()!);

        // No frame runs between the tap and the kill, so the contents and the claim must both have
        // been saved by the tap itself.
        game.Restart(killed: true).FinishBoot();

        Assert.Equal((30, 2), (game.State.Tokins, game.State.FindStrainState("frost")!.CardCount));
        Assert.Equal((1, 1), (game.State.TotalFreeChestsCollected, FreeCrate.ReadyCount));
    }

    [Fact]
    public void ACardAnnouncesANewStrainAndThenCountsUpFromTheOldTotal()
    {
        PopupCrateOpen screen = Popups.Get<PopupCrateOpen>();
        screen.ShowForStrain(GameSettingsManager.Instance.FindStrain("geodette")!, 25, "test");
        screen.OnPlayerTap();
        game.Run(1.2, frame: 0.05);
        // The card first shows the total from before the crate. The announcement waits for the
        // next tap, and only then does the number run up to 25.
        Assert.Contains("0/2", screen.Owner.Texts());
        Assert.Empty(ToastManager.Required.ActiveToastObjects);

        screen.OnPlayerTap();
        game.Run(0.8);
        Assert.Contains("You found a new strain!", ToastManager.Required.Owner.Texts());
        Assert.InRange(ToastManager.Required.ActiveToastObjects[0].ScreenRect.Center.Y, Screen.Height - 100, Screen.Height);
        // In the middle of the count neither the old nor the final total may be visible.
        Assert.DoesNotContain(screen.Owner.Texts(), text => text is "0/2" or "25/2");

        game.Run(1.2);
        Assert.Contains("25/2", screen.Owner.Texts());
    }

    [Fact]
    public void ACrateThatArrivesDuringAnotherReplacesItAndEachIsReportedOnce()
    {
        List<string?> reported = [];
        GameEvents.OnCrateOpened.Add(box => reported.Add(box?.Id), Popups);
        // Starting at 7 shows that earlier crates are kept. Crate6 and the welcome box make 9
        // strain crates, and the manager crate brings the total to 10.
        game.State.TotalCratesOpened = 7;

        Open(CrateSkinType.Crate6).OnPlayerTap();
        // Opened while the first crate is still being shown, and hidden before its own show ends.
        // Both must be reported nevertheless.
        Open(CrateSkinType.Manager1).Hide();
        PopupCrateOpen screen = Popups.Get<PopupCrateOpen>();
        screen.OpenLootBox("welcome");
        game.Run(1, frame: 0.1);
        Assert.Contains("3 surprises inside", screen.Owner.Texts());
        game.Unpack();

        Assert.Equal(["palmsway-crate6", "palmsway-manager1", "welcome"], reported);
        GameState state = game.State;
        Assert.Equal((10, 9, 1), (state.TotalCratesOpened, state.TotalStrainCratesOpened, state.TotalManagerCratesOpened));
    }

    [Fact]
    public void EveryKindOfCardFitsInEveryLanguage()
    {
        // One row of each kind and rarity, with the largest amounts that a crate holds.
        LootBoxEntrySetting[] lines =
        [
            .. GameSettingsManager.Instance.Settings.LootTables
                .DistinctBy(row => (row.DropType, row.CardRarity, row.BoostSetting?.BoostType))
                .Select(row => new LootBoxEntrySetting { QuantityMin = 4500, QuantityMax = 4500, LootTable = [row] }),
        ];
        foreach (SupportedLanguage language in Enum.GetValues<SupportedLanguage>().Except([SupportedLanguage.Default]))
        {
            LocalizationController.Instance.SetLanguage(language.ToString());
            // The table of texts loads in the background, and a screen built too early would be
            // measured in the previous language.
            game.RunUntil(() => LocalizationData.TableLanguage == language);
            PopupCrateOpen screen = Popups.Get<PopupCrateOpen>();
            screen.OpenLootBox(new LootBoxSetting { BoxEntries = lines });
            while (screen.Summary is null)
            {
                screen.OnPlayerTap();
                game.Step(0.3);
                // Cards are measured only at rest, since a card in motion may be scaled or turned.
                if (screen.Stage!.Card.IsInPlace)
                    Assert.Empty(screen.Owner.FindOverflows());
            }
        }
    }

    [Fact]
    public void ABoxWithoutDropsShowsASummaryThatCloses()
    {
        // An unknown id gives a box without drops, and the player must still get a button that
        // leads out.
        Popups.Get<PopupCrateOpen>().OpenLootBox("no such box");
        game.Run(0.5, frame: 0.1);

        game.World.Tap("label-collect");

        Assert.False(Popups.IsPopupVisible);
    }

    [Fact]
    public void ALongSummaryScrollsAndOnlyItsButtonClosesIt()
    {
        PopupCrateOpen screen = Popups.Get<PopupCrateOpen>();
        string[] tables = ["strains-common", "managers-common", "strains-rare"];
        screen.OpenLootBox(new LootBoxSetting
        {
            BoxEntries =
                [.. tables.Select(table => new LootBoxEntrySetting { TableId = table, QuantityMin = 300, QuantityMax = 300 })],
        });
        // Taps without running any frames, which skips the reveal of the cards.
        while (screen.Summary is null)
            screen.OnPlayerTap();
        game.Run(1, frame: 0.1);

        game.World.TapAt(Anywhere);
        // A positive range means that the content is longer than its window. A tap beside the
        // button then has to leave the summary open, or scrolling would close it.
        Assert.True(screen.Owner.FindBelow<ScrollView>() is { Range.Y: > 0 } && screen.IsVisible);
        game.World.Tap("label-collect");
        Assert.False(screen.IsVisible);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void TheShopsMusicPausesForTheFanfareAndAlwaysResumes(bool isMuted, bool isRemovedAtOnce)
    {
        game.State.Options.MuteMusic = isMuted;
        Open(CrateSkinType.Crate1);
        Assert.Equal(!isMuted, SoundPlayer.Current.IsPaused(SoundCategory.Music));
        // Long enough for the fanfare to end by itself, without a tap.
        game.Run(8, frame: 0.1);
        Assert.False(SoundPlayer.Current.IsPaused(SoundCategory.Music), "Nothing is heard after the fanfare.");

        Popups.Find<PopupCrateOpen>()!.OpenLootBox(CrateSkinType.Crate1);
        if (isRemovedAtOnce)
            Popups.RemoveAll();
        else
            game.Unpack();
        // The music may need one more frame to resume after the popup has gone.
        game.Step();

        Assert.False(SoundPlayer.Current.IsPaused(SoundCategory.Music));
    }

    private PopupCrateOpen Open(CrateSkinType crate)
    {
        PopupCrateOpen screen = Popups.Get<PopupCrateOpen>();
        screen.OpenLootBox(crate);
        game.Run(0.3, frame: 0.1);
        return screen;
    }
}
