namespace Greenstack.Game;

/// <summary>The orders of the strain lists in an event.</summary>
public static class EventStrainSortOptions
{
    public const string LowToHigh = "lth";
    public const string HighToLow = "htl";
}
