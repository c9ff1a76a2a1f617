namespace Greenstack.Balance;

/// <summary>How much of the game the headless player uses, and how it is paid.</summary>
internal enum PlayStyle
{
    /// <summary>Every location of the first country, paid by the economy step.</summary>
    Travel,

    /// <summary>The first location only, paid by the economy step.</summary>
    Stay,

    /// <summary>The first location without managers and renovations, paid by the customers of the play scene.</summary>
    Live,

    /// <summary>Plays an event with assigned strains in place of the main game.</summary>
    Event,
}
