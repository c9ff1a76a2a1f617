namespace Greenstack.Engine;

/// <summary>Where the lines of a text stand in a box that is too wide for them.</summary>
public enum TextAlign
{
    Left,
    Center,
    Right,
}
