namespace Greenstack.Tests;

/// <summary>Brings a location's record into the state that a test needs, free of charge.</summary>
public static class LocationSetup
{
    public static GrowLocationState Unlocked(this GameState state, string locationId)
    {
        GrowLocationState location = state.FindOrCreateLocationState(locationId);
        location.Unlock();
        return location;
    }

    public static PlotState Plant(this GrowLocationState location, int index, string strain = SmallDesign.Basic, int level = 1)
    {
        PlotState plot = location.FindOrCreatePlot(index);
        plot.StrainKey = strain;
        plot.AddLevels(level - plot.Level);
        GameEvents.Trigger_PlotAssigned(index);
        return plot;
    }

    public static void PlantAllSeeds(this GrowLocationState location)
    {
        while (StrainStateQuery.Instance.UnlockedStrainsWithSeeds is [var strain, ..])
            location.Plant(location.AssignedPlotCount + 1, strain.Key);
    }

    /// <summary>Puts a manager into the room for his role; <paramref name="room"/> chooses among the plot groups.</summary>
    public static ManagerLocationState Hire(this GrowLocationState location, string managerKey, int room = 1)
    {
        ManagerLocationState slot = location.FindOrCreateManager(GameSettingsManager.Instance.FindManager(managerKey)!);
        string groupId = location.LocationSetting!.PlotGroups[room - 1].PlotGroupId;
        new ManagerPost(location, slot.Role, groupId).Appoint(slot);
        return slot;
    }
}
