namespace Greenstack.Game;

/// <summary>The family of a strain.</summary>
public enum PlantTypes
{
    Indica = 0,
    Sativa = 1,
    Hybrid = 2,
}
