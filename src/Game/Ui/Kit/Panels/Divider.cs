namespace Greenstack.Game;

/// <summary>A line between the entries of a column.</summary>
public sealed class Divider(bool onDark = false) : Image(onDark ? "ui/divider-dark" : "ui/divider");
