/*
 * Plays each numbered location twice, first with a single planted table and then with all of it
 * built out, and checks that cash really comes in at about the promised rate. Both rounds use the
 * same saved state, so the second starts from what the first left.
 */
namespace Greenstack.Tests;

public sealed class EveryLocationTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    public static TheoryData<string> Locations => [.. Enumerable.Range(1, 8).Select(number => $"{number}")];

    public void Dispose() => game.Dispose();

    [Theory]
    [MemberData(nameof(Locations))]
    public void AShopSellsWithItsFirstTableAndWithEverythingAtTheFinalLevel(string locationId)
    {
        GrowLocationState shop = game.State.Unlocked(locationId);
        shop.Plant(1, "emerald");
        AssertSells(shop);

        BuildOut(shop);
        AssertSells(shop);
        foreach (string screen in (string[])[nameof(PopupProcessingRoomDetails), nameof(PopupDispensaryDetails)])
        {
            PopupController.Required.Create(screen);
            game.Run(0.6, frame: 0.2);
            game.AssertPictureIsSound();
            Assert.Empty(PopupController.Required.Owner.FindOverflows());
        }
        Assert.Empty(game.Complaints);
    }

    private static void BuildOut(GrowLocationState shop)
    {
        LocationGameSettings design = shop.LocationSetting!;
        while (!shop.IsMaxPrestigeLevel)
            shop.PrestigeCount++;
        // The first group of tables needs no expansion, hence one fewer than there are groups.
        shop.ExpansionsAdded = design.PlotGroups.Length - 1;
        foreach (PlotSetting table in design.Plots)
            shop.Plant(table.Index, "emerald", design.PlotMilestones[^1].Level);
        foreach (StateWithLevelMilestones room in (StateWithLevelMilestones[])[shop.ProcessingRoom, shop.Dispensary])
            room.AddLevels(room.MilestoneSettings[^1].Level - room.Level);
    }

    /// <summary>Earns within a few minutes what ten seconds bring while the player is away.</summary>
    private void AssertSells(GrowLocationState shop)
    {
        game.TravelTo(shop.LocationId);
        double rate = GameStateQuery.Instance.LocationProfitPerSecond(shop);
        // Rules out a rate of zero, which would make the goal below count as reached at once, and
        // an infinite one.
        Assert.InRange(rate, 1, double.MaxValue);
        double goal = shop.CountryState.Cash + (10 * rate);
        game.RunUntil(() => shop.CountryState.Cash >= goal, atMostSeconds: 240, frame: 0.3);
        game.AssertPictureIsSound();
    }
}
