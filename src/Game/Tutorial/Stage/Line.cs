namespace Greenstack.Game;

public enum CharacterName
{
    Wendrick,
    Pell,
    Diziz,
}

public enum Humor
{
    Default,
    Angry,
    Surprised,
    Idle,
    Happy,
}

/// <summary>What an advisor says, and with which face.</summary>
/// <param name="Value">Fills the text's placeholder.</param>
public readonly record struct Line(CharacterName Character, Humor Humor, string TextID, string? Value = null);
