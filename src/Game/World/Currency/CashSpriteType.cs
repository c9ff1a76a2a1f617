namespace Greenstack.Game;

/// <summary>The pictures of a <see cref="CurrencySkin"/>.</summary>
public enum CashSpriteType
{
    Currency,
    CashStack,
    IdleCash,
    AdBanner,
    CostReduction,
    CashOffer1,
    CashOffer2,
    CashOffer3,
    CashOffer4,
}
