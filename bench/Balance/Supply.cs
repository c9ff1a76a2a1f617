namespace Greenstack.Balance;

/// <summary>What the player can run short of, beside cash.</summary>
internal enum Supply
{
    /// <summary>No level can be bought, though the Elixir would do for one.</summary>
    Cards,

    /// <summary>The cash would do for a new table, but there is nothing to plant.</summary>
    Seeds,

    /// <summary>The cards for a level are there, and the Elixir isn't.</summary>
    Elixir,

    /// <summary>The player wants a deal or a crate, and can't pay even the cheapest crate.</summary>
    Gems,
}
