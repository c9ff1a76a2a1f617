namespace Greenstack.Game;

/// <summary>A slot of the daily deals and what it offers in this rotation.</summary>
public sealed class DailyDealSlotState : BaseNonComponent, ISlotState
{
    [Saved] public int Index { get; set; }

    /// <summary>The key of the deal; null while the slot is empty.</summary>
    public string? AssignedOffer;

    public double AssignedOfferDropCount;

    /// <summary>For a deal of cards, the key of the strain or manager.</summary>
    public string AssignedOfferValue = "";

    public bool HasPurchased;
}
