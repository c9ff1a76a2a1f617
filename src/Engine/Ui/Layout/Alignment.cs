namespace Greenstack.Engine;

/// <summary>Where something stands that has more room than it needs. The start is the left or the top.</summary>
public enum Alignment
{
    Start,
    Center,
    End,

    /// <summary>Fills the room. Something of a fixed size stands in the middle.</summary>
    Stretch,
}

internal static class AlignmentShares
{
    /// <summary>The share of the spare room that lies before the thing aligned.</summary>
    public static float Share(this Alignment alignment) => alignment switch
    {
        Alignment.Start => 0,
        Alignment.End => 1,
        _ => 0.5f,
    };
}
