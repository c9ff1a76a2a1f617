namespace Greenstack.Game;

public enum PointerKind
{
    /// <summary>"Tap this."</summary>
    Hand,

    /// <summary>"Look here", and for the main buttons, where a hand has no room.</summary>
    Arrow,
}
