namespace Greenstack.Game;

/// <summary>Tokins that are sold for gems.</summary>
public sealed class StoreBudOfferSetting : BaseNonComponent
{
    public string Key = "";
    public int GemCost;
    public int Buds;
    public string Icon = "";

    /// <summary>Returns false and changes nothing if there are too few gems.</summary>
    public bool TryBuy()
    {
        if (!GameState.DeductGems(GemCost, "Buy-Buds-" + Key, "TokinsPurchase"))
            return false;
        GameState.AddTokins(Buds, Key);
        return true;
    }
}
