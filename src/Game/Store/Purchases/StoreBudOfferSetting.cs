namespace Greenstack.Game;

/// <summary>Tokins that are sold for gems.</summary>
public sealed class StoreBudOfferSetting : BaseNonComponent
{
    public string Key = "";
    public int GemCost;
    public int Buds;
    public string Icon = "";

    /// <summary>If there are too few gems, this answers false and changes nothing.</summary>
    public bool TryBuy()
    {
        if (!GameState.DeductGems(GemCost, "Buy-Buds-" + Key, "TokinsPurchase"))
            return false;
        GameState.AddTokins(Buds, Key);
        return true;
    }
}
