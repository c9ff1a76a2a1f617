namespace Greenstack.Game;

/// <summary>The formula of a curve segment.</summary>
public enum CurveType
{
    Exponential = 0,
    Linear = 1,
    ExpXtoMPlusC = 2,
}
