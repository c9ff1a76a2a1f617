namespace Greenstack.Game;

/// <summary>How fancy a crate is among those of the same build.</summary>
public enum eBoxSkin
{
    Tier1 = 0,
    Tier2 = 1,
    Tier3 = 2,
    Tier4 = 3,
    Tier5 = 4,
    Tier6 = 5,
}
