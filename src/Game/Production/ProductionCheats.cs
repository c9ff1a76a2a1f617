namespace Greenstack.Game;

/// <summary>
/// Shows, at the current location's planted tables, things that the shop doesn't use by itself, such as sweepers.
/// </summary>
public static class ProductionCheats
{
    private static GrowRoomController Room => GameScene.Required.GrowRoom;

    private static IEnumerable<PlotComponent> Planted =>
        GrowRoomController.Instance?.GetPlots().Where(table => table.HasAddedPlants) ?? [];

    /// <summary>The sweeper parks a barrow by the lift. Both stay until the player leaves the location.</summary>
    public static void AddSweeper()
    {
        SceneObject room = Room.PlotGroups[0].Owner;
        room.AddChildWith(new SweeperController());
        room.Place(new SweeperCart { Fill = Jitter.Range(0, 1), Order = PlotComponent.HighestOrder }, 84, 6);
    }

    public static void DismissSweepers() =>
        Room.Owner.FindAllBelow<SweeperController>().ForEach(sweeper => sweeper.PlayLeaveAnimation());

    public static void AddTableBuds()
    {
        foreach (PlotComponent table in Planted)
        {
            table.Belt.BudTappedFromPlant(table.Plants[1], 1);
            table.Belt.BudTrimmedFromPlant(table.Plants[^1], table.Stats.Profit);
        }
    }

    public static void AddTopBuds()
    {
        foreach (PlotComponent table in Planted)
            Room.TopConveyor.AddBud(table.Plants[0].StrainSetting, table.Stats.Profit, table.LoadHeight);
    }

    /// <summary>It drips for several seconds, so that there is time to close the panel.</summary>
    public static void WaterPlants()
    {
        foreach (int drop in Enumerable.Range(0, 40))
            CoroutineManager.DoLater(() => Drip(drop % TableLayout.PlantCount), 0.2f * drop);
    }

    public static void ClearTables()
    {
        foreach (PlotComponent table in Planted)
            table.ClearPlot();
    }

    private static void Drip(int plantIndex)
    {
        foreach (PlotComponent table in Planted)
            table.TableFxCntrl.Water(table.Plants[plantIndex]);
    }
}
