namespace Greenstack.Game;

/// <summary>A button of the cheat panel. Its caption is for developers, so it doesn't come from the text table.</summary>
public sealed record Cheat(string Caption, Action Run);
