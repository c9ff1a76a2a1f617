/*
 * Checks the popup that offers strains for a table, and the popup for a player who has run out of
 * seeds. Open shows the picker for one plot and records each choice in picks, while Offered reads
 * the rows that a given list displays. The tests prepare strain levels, planted plots, gems or
 * cards in the game state first, because the popups build their rows from it.
 */
namespace Greenstack.Tests;

public sealed class StrainPickerTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();
    /// <summary>
    /// Filled by the callback that Open passes to the popup, so its length tells how often a choice
    /// was reported.
    /// </summary>
    private readonly List<string> picks = [];

    private static PopupController Popups => PopupController.Required;

    public void Dispose() => game.Dispose();

    [Fact]
    public void ADoubleTapPicksOnce()
    {
        Open(plot: 1);
        PickStrainListItem best = Offered<PickUnlockedStrainList>()[0];

        game.World.Tap(best.SelectButton);
        // The popup has closed by now, and a second tap at the same place must not report the
        // strain again.
        game.World.TapAt(best.SelectButton.ScreenRect.Center);

        Assert.Equal([best.Strain!.Key], picks);
        Assert.False(Popups.IsPopupVisible);
    }

    [Fact]
    public void AStrainWithoutSeedsIsListedApartAndCantBePicked()
    {
        int seeds = game.State.FindOrCreateStrainState("frost").MaxSeedsAvailable;
        // Uses up the seeds one plot at a time. With 2 seeds, plots 1 and 2 are planted and the
        // picker opens for plot 3.
        for (int plot = 1; plot <= seeds; plot++)
            game.State.CurrentLocationState.Plant(plot, "frost");
        Open(seeds + 1);

        PickStrainListItem frost = Assert.Single(Offered<OutOfSeedsStrainList>());
        frost.SelectButton.Click();

        Assert.DoesNotContain(Offered<PickUnlockedStrainList>(), item => item.Strain == frost.Strain);
        Assert.Empty(picks);
        Assert.StartsWith("No seeds left", OverlayMessageManager.Required.ShownText);
    }

    [Fact]
    public void TheSortButtonReversesTheListWhichLeavesOutTheCurrentStrain()
    {
        foreach (StrainSetting strain in GameSettingsManager.Instance.Settings.Strains)
            game.State.FindOrCreateStrainState(strain.Key).Level = 1;
        game.State.CurrentLocationState.Plant(1, "rose");
        Open(plot: 1);
        // Copied into an array before the list is reversed, as the rows are read again afterwards.
        double[] profits = [.. Offered<PickUnlockedStrainList>().Select(item => item.ProfitPerSecond)];
        // Rules out equal profits, with which a list that wasn't reversed would pass as well.
        Assert.True(profits[0] > profits[^1]);
        Assert.Equal(profits.OrderDescending(), profits);

        game.World.Tap("Sort");

        Assert.Equal(profits.Order(), Offered<PickUnlockedStrainList>().Select(item => item.ProfitPerSecond));
        Assert.DoesNotContain(Offered<PickUnlockedStrainList>(), item => item.IsBest || item.Strain!.Key == "rose");
    }

    [Theory]
    [InlineData(0, "chest-Crate2")]
    [InlineData(300, "chest-Crate4")]
    [InlineData(9000, "chest-Crate5")]
    public void APlayerWithoutSeedsIsOfferedTheMostExpensiveAffordableCrate(int gems, string chest)
    {
        Cheats.SetGems(gems);

        Assert.Equal(chest, Popups.Create<PopupNoSeeds>().Owner.FindBelow<SeedCrateOffer>()?.StoreChest?.Key);
    }

    [Fact]
    public void APlayerWithoutSeedsIsSentToTheStrainsThatCanLevelUp()
    {
        game.State.FindOrCreateStrainState("rose").AwardCards(50, "test");
        game.State.FindOrCreateStrainState("amber").AwardCards(50, "test");
        // Both strains have enough cards, but levelling up also costs elixir. None is ready at 0,
        // and both are once 1000 has been added and the popup refreshed.
        game.State.Tokins = 0;
        PopupNoSeeds popup = Popups.Create<PopupNoSeeds>();
        game.Run(0.5);
        Assert.DoesNotContain(popup.Owner.Texts(), text => text.Contains("ready", StringComparison.Ordinal));

        game.State.AddTokins(1000, "test");
        popup.Refresh();
        Assert.Contains(popup.Owner.Texts(), text => text.StartsWith("2 strains", StringComparison.Ordinal));

        game.World.Tap("label-level-them-up");

        Assert.IsType<PopupStrains>(Popups.TopMostPopup);
    }

    private static IReadOnlyList<PickStrainListItem> Offered<T>()
        where T : PickStrainList => Popups.Owner.FindBelow<T>()!.currentDisplayItems;

    private void Open(int plot)
    {
        PlotComponent table = GrowRoomController.Required.FindPlot(plot)!;
        Popups.Get<PopupPickStrainForPlot>().ShowForPlot(table, strain => picks.Add(strain.Key));
        // Gives the popup time to open, since a tap needs its buttons in their final place.
        game.Run(0.5);
    }
}
