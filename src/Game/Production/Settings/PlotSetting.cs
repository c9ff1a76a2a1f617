namespace Greenstack.Game;

/// <summary>The design row of one plot: what it costs to buy and to level, and what a harvest is worth.</summary>
public sealed class PlotSetting : BaseNonComponent
{
    public string Key = "";

    /// <summary>The plot's number within its location, from 1.</summary>
    public int Index;

    public string LocationId = "";
    public double UnlockCost;

    /// <summary>The price of going from level 1 to level 2.</summary>
    public double InitialPrice;

    /// <summary>The factor by which each level costs more than the one before; above 1.</summary>
    public float PriceMultipler;

    /// <summary>The worth of one harvest at level 1.</summary>
    public double InitialProfit;

    public int Order;

    /// <summary>The key that a plot's row and its record share: "l1p3" is plot 3 of location 1.</summary>
    public static string KeyOf(string locationId, int index) => $"l{locationId}p{index}";

    /// <summary>The price of the step up from a level, as a multiple of <see cref="InitialPrice"/>.</summary>
    public double GetUpgradePriceForLevel(int level) => Math.Pow(PriceMultipler, level - 1);

    /// <summary>The same plot in another location.</summary>
    internal PlotSetting CopyFor(string locationId)
    {
        var copy = (PlotSetting)MemberwiseClone();
        copy.Key = KeyOf(locationId, Index);
        copy.LocationId = locationId;
        return copy;
    }
}
