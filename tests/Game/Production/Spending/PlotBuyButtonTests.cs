/*
 * Follows the purchase of a table from its buy button through the choice of a strain to the
 * planted plot. Press opens the choice, or a reason why not, and Plant picks the first strain
 * offered. The cash is taken at that second step, so the tests interfere between the two.
 */
namespace Greenstack.Tests;

public sealed class PlotBuyButtonTests : SpendingTest
{
    [Fact]
    public void TheFirstTableIsFree()
    {
        Assert.Contains("Free", Table(1).PBB.Button.Texts());

        Press(Table(1).PBB.Button);
        Plant();

        Assert.Equal((true, 1), (Table(1).IsAssigned, Home.CountryState.TotalTablesPurchased));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ANewTableBringsTheRateUsQuestionUnlessItWasAnswered(bool wasAnswered)
    {
        Defaults.ShowReviewRow = 1;
        Game.State.HasClickedReviewPopup = wasAnswered;

        Press(Table(1).PBB.Button);
        Plant();
        Game.Run(2);

        Assert.Equal(!wasAnswered, Popups.IsVisible(nameof(PopupRateUs)));
    }

    /// <summary>
    /// Table 3 is refused for its order despite ample cash, and table 2 only for its price.
    /// </summary>
    [Theory]
    [InlineData(3, 1e9, "Plant table 2 first")]
    [InlineData(2, 0, "Not enough cash")]
    public void ATableThatCannotBeBoughtSaysWhy(int index, double cash, string reason)
    {
        PlantTables(1);
        Cash = cash;

        Press(Table(index).PBB.Button);

        Assert.Contains(reason, Game.World.Root.Texts());
        Assert.False(Popups.IsVisible(nameof(PopupPickStrainForPlot)));
    }

    [Fact]
    public void MissingSeedsAreMentionedBeforeMissingCash()
    {
        int index = 0;
        foreach (StrainState strain in StrainStateQuery.Instance.UnlockedStrains)
        {
            // Planting uses up seeds, so this ends when the strain has none left, and index is
            // then the number of plots planted.
            while (strain.CurrentSeedsAvailable > 0)
                Home.Plant(++index, strain.Key);
        }

        // Adds enough rooms for one more table. If a room held 5 tables, 10 planted plots would
        // give 2 expansions, so three rooms and a free table 11.
        Home.ExpansionsAdded = index / PlotGroupSetting.PlotsPerRoom;
        Arrive();

        Press(Table(index + 1).PBB.Button);

        Assert.True(Popups.IsVisible(nameof(PopupNoSeeds)));
    }

    /// <summary>
    /// The cash may shrink or the player may travel while the choice is open. The purchase must
    /// then fail as a whole, with no table, no price taken and nothing planted in the other
    /// location.
    /// </summary>
    [Theory]
    [InlineData("nothing", true)]
    [InlineData("the cash goes", false)]
    [InlineData("travel", false)]
    public void ThePriceIsTakenExactlyWhenTheTableIsPlanted(string meanwhile, bool isPlanted)
    {
        PlantTables(1);
        double price = Table(2).PlotSetting!.UnlockCost;
        Cash = 3 * price;
        Press(Table(2).PBB.Button);
        if (meanwhile == "the cash goes")
            Cash = 1;
        else if (meanwhile == "travel")
            Game.TravelTo("2");
        double before = Cash;

        Vector2 point = Plant();
        // A second tap on the same spot must not buy or pay again.
        Game.World.TapAt(point);

        Assert.Equal((isPlanted, isPlanted ? before - price : before), (Home.FindOrCreatePlot(2).IsAssigned, Cash));
        Assert.Equal(isPlanted ? 1 : 0, Home.CountryState.TotalTablesPurchased);
        Assert.Equal(0, Game.State.FindOrCreateLocationState("2").AssignedPlotCount);
    }

    /// <summary>
    /// Returns the point that was tapped, so that a caller can tap there again when the list may be
    /// gone.
    /// </summary>
    private Vector2 Plant()
    {
        Game.Run(0.5, frame: 0.1);
        Button button = Popups.Owner.FindBelow<PickStrainListItem>()!.SelectButton;
        Game.World.Tap(button);
        return button.ScreenRect.Center;
    }
}
