namespace Greenstack.Game;

/// <summary>The order of the offer icons in the shaft, from the bottom up.</summary>
public enum OfferRank
{
    /// <summary>The featured deal, or an event's offers.</summary>
    Deal,
    Sale,
    Permanent,
}
