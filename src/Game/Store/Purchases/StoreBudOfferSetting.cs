namespace Greenstack.Game;

/// <summary>Tokins that are sold for gems.</summary>
public sealed class StoreBudOfferSetting : BaseNonComponent
{
    public string Key = "";
    public int GemCost;
    public int Buds;
    public string Icon = "";

    /// <summary>False, and nothing changes, when the gems are short.</summary>
    public bool TryBuy()
    {
        if (!GameState.DeductGems(GemCost, "Buy-Buds-" + Key, "TokinsPurchase"))
            return false;
        GameState.AddTokins(Buds, Key);
        return true;
    }
}
