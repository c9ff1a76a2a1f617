namespace Greenstack.Game;

/// <summary>Creates and removes the icons in the HUD's column of offers. It knows nothing about the offers themselves.</summary>
public sealed class OfferIconController(OfferColumn column) : Singleton<OfferIconController>
{
    private readonly List<OfferIcon> offersBeingShown = [];

    public IReadOnlyList<OfferIcon> OffersBeingShown => offersBeingShown;

    public OfferIcon CreateOfferIcon(Sprite? icon, OfferAction? action, OfferRank rank = OfferRank.Deal)
    {
        OfferIcon offer = column.Place(new OfferIcon(), rank);
        offersBeingShown.Add(offer);
        offer.Init(icon, action);
        return offer;
    }

    public void RemoveOffer(OfferIcon offer)
    {
        if (offersBeingShown.Remove(offer))
            offer.StartRemoveAnimation();
    }
}
