namespace Greenstack.Tests;

/// <summary>Gives a test's player something that earns.</summary>
internal static class Shops
{
    /// <summary>Unlocks a location and plants its first table.</summary>
    public static GrowLocationState OpenShop(this TestGame game, string locationId)
    {
        GrowLocationState location = game.State.Unlocked(locationId);
        location.FindOrCreatePlot(1).StrainKey = GameSettingsManager.Instance.Settings.Strains[0].Key;
        GameStateQuery.Instance.ClearAllCaches();
        Assert.True(location.Rate() > 0);
        return location;
    }

    public static double Rate(this GrowLocationState location) => GameStateQuery.Instance.LocationProfitPerSecond(location);
}
