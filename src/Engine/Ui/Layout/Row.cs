namespace Greenstack.Engine;

/// <summary>Children from left to right, their middles on one line.</summary>
public class Row() : LineLayout(Axis.Horizontal, Alignment.Center);
