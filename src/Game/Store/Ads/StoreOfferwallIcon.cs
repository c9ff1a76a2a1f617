namespace Greenstack.Game;

/// <summary>The round button at the top of a store that opens the offerwall, if there is one.</summary>
public sealed class StoreOfferwallIcon : RoundButton
{
    public StoreOfferwallIcon()
        : base(Gift, "icons/offerwall", () => AdManager.Instance.ShowOfferwall(AdPlacements.StoreSideIcon), size: 48)
    {
        Name = "Offerwall";
        VisibleWhen = () => AdManager.Instance.HasOfferwallAvailable;
        Icon.Sized(34);
    }
}
