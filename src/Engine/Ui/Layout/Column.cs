namespace Greenstack.Engine;

/// <summary>Children from top to bottom, as wide as the column unless they have a width of their own.</summary>
public class Column() : LineLayout(Axis.Vertical, Alignment.Stretch);
