namespace Greenstack.Game;

/// <summary>What the game shows but doesn't offer yet. Each is named by the text "feature-" and its name in lower case.</summary>
public enum Feature
{
    Crates,
}
