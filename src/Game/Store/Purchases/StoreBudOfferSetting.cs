namespace Greenstack.Game;

/// <summary>Tokins that are sold for gems.</summary>
public sealed class StoreBudOfferSetting : BaseNonComponent
{
    public string Key = "";
    public int GemCost;
    public int Buds;
    public string Icon = "";
}
