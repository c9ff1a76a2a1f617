namespace Greenstack.Game;

/// <summary>One stage of the renovation of a location.</summary>
public sealed class LocationPrestigeSetting : BaseNonComponent
{
    /// <summary>How many renovations the location has had at this stage.</summary>
    [JsonKey("n")] public int Number;

    [JsonKey("c")] public double Cost;

    /// <summary>The factor on the location's profit.</summary>
    [JsonKey("m")] public double Multiplier;

    [JsonKey("mm")] public double ManagerCostMultiplier;
}
