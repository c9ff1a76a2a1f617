namespace Greenstack.Game;

/// <summary>A sale that runs between two points in time.</summary>
public sealed class SaleSetting : BaseNonComponent
{
    public string SaleId = "";
    public int DurationHours;

    /// <summary>"Gems2x" doubles the gems in packs.</summary>
    public string SaleType = "";

    public int PurchaseLimit;
    public long StartTimestamp;
    public long EndTimestamp;

    public bool IsGems2x => SaleType == "Gems2x";

    public bool IsLive => Period.IsLive;

    public long TimeRemaining => Period.TimeRemaining;

    private Period Period => new(StartTimestamp, EndTimestamp);
}
