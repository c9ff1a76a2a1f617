namespace Greenstack.Game;

/// <summary>What a change of state does to a transition that is still running.</summary>
public enum StateTransition
{
    /// <summary>Breaks it off.</summary>
    Overwrite = 0,

    /// <summary>Lets it finish first.</summary>
    Safe = 1,
}
