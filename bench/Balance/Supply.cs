namespace Greenstack.Balance;

/// <summary>What the player can run short of, besides cash, and how long it counts as short.</summary>
internal enum Supply
{
    /// <summary>There is enough Elixir for a level, but not enough cards for any. It lasts until a level is bought.</summary>
    Cards,

    /// <summary>There is enough cash for a new table, but nothing to plant. It lasts until there is a seed.</summary>
    Seeds,

    /// <summary>There are enough cards for a level, but not enough Elixir. It lasts until a level is bought.</summary>
    Elixir,

    /// <summary>
    /// The player wants a deal or a crate, but can't even pay for the cheapest crate. It lasts until
    /// that or a deal is affordable.
    /// </summary>
    Gems,
}
