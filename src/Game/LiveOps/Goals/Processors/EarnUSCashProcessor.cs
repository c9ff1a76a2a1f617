namespace Greenstack.Game;

/// <summary>Earn the cash of the first country.</summary>
public sealed class EarnUSCashProcessor : BaseCountryCashEarnedProcessor
{
    protected override string CountryId => "1";
}
