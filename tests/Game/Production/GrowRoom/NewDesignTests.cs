/*
 * Publishes new design data while a table has several workers, and checks that only one remains
 * when the player comes back.
 */
using System.Text.Json.Nodes;

namespace Greenstack.Tests;

public sealed class NewDesignTests : GrowRoomTest
{
    [Fact]
    public void WorkersLeaveIfNewDesignDataNoLongerGrantsThem()
    {
        Home.Plant(1, "emerald", level: Home.FindOrCreatePlot(1).FinalMilestoneLevel!.Level);
        Arrive();
        Assert.True(Table(1).ActiveWorkers.Count > 1);

        Game.PublishDesign(tables =>
        {
            foreach (JsonNode? country in tables["Countries"]!.AsArray())
                country!["PlotMilestones"] = JsonNode.Parse($$"""[{ "Level": {{Table(1).PlotState.Level}} }]""");
        });
        Game.StayAway(TimeSpan.FromSeconds(5));
        Game.Run(1);

        Assert.Single(Table(1).ActiveWorkers);
    }
}
