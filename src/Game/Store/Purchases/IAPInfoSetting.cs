namespace Greenstack.Game;

/// <summary>A design row with a price in real money.</summary>
public abstract class IAPInfoSetting : BaseNonComponent
{
    public virtual double PriceUSD => 0;

    /// <summary>"$2.99".</summary>
    public string PriceFormatted => $"${PriceUSD:n2}";
}
