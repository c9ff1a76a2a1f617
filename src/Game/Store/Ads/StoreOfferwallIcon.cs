namespace Greenstack.Game;

/// <summary>The round button on a store's head that opens the offerwall, while there is one.</summary>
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
