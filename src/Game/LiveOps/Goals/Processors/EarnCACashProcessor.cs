namespace Greenstack.Game;

/// <summary>Earn the cash of the second country.</summary>
public sealed class EarnCACashProcessor : BaseCountryCashEarnedProcessor
{
    protected override string CountryId => "2";
}
