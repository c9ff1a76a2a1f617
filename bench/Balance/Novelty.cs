namespace Greenstack.Balance;

/// <summary>What a purchase means to the player.</summary>
[Flags]
internal enum Novelty
{
    /// <summary>Anything in the towns except an ordinary level.</summary>
    Trifle = 0,

    /// <summary>A new strain, manager, room, place or renovation.</summary>
    Landmark = 1,

    /// <summary>
    /// A new table or renovation, or the next level of a strain or manager: the things that eventually run out.
    /// </summary>
    Advance = 2,
}
