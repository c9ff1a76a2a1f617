namespace Greenstack.Balance;

/// <summary>What the player can run short of, beside cash, and how long it counts as short.</summary>
internal enum Supply
{
    /// <summary>The Elixir would do for a level, but the cards for none: until a level is bought.</summary>
    Cards,

    /// <summary>The cash would do for a new table, but there is nothing to plant: until there is a seed.</summary>
    Seeds,

    /// <summary>The cards for a level are there, and the Elixir isn't: until a level is bought.</summary>
    Elixir,

    /// <summary>
    /// The player wants a deal or a crate, and can't pay even the cheapest crate: until that or a deal can be paid.
    /// </summary>
    Gems,
}
