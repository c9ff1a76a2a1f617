namespace Greenstack.Game;

/// <summary>The look of a crate, which also decides its loot box.</summary>
public enum CrateSkinType
{
    Crate1 = 0,
    Crate2 = 1,
    Crate3 = 2,
    Crate4 = 3,
    Crate5 = 4,
    Crate6 = 5,
    Trophy1 = 6,
    Trophy2 = 7,
    Trophy3 = 8,
    Trophy4 = 9,
    Manager1 = 10,
    Manager2 = 11,
    Envelope = 12,
}
