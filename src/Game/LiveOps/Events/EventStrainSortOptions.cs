namespace Greenstack.Game;

/// <summary>The orders of the strain lists in an event.</summary>
public static class EventStrainSortOptions
{
    public const string LowToHigh = StrainSortOptions.LowToHigh;
    public const string HighToLow = StrainSortOptions.HighToLow;
}
