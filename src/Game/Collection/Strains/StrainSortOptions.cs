namespace Greenstack.Game;

/// <summary>The two orders of a strain list, as they are saved.</summary>
public static class StrainSortOptions
{
    public const string LowToHigh = "lth";
    public const string HighToLow = "htl";

    public static string Flipped(string? order) => order == LowToHigh ? HighToLow : LowToHigh;
}
