namespace Greenstack.Game;

/// <summary>What the player can have too little of.</summary>
public enum ShortfallKind
{
    Cash,
    Elixir,
    Gems,
}
