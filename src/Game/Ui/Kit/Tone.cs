namespace Greenstack.Game;

/// <summary>A colour of buttons and bars. Each has a meaning for the player.</summary>
public sealed class Tone
{
    /// <summary>Improve, accept.</summary>
    public static readonly Tone Green = new("green", 0x11743f);

    /// <summary>Pay.</summary>
    public static readonly Tone Orange = new("orange", 0xa8401a);

    /// <summary>Selected, or at its final level.</summary>
    public static readonly Tone Gold = new("gold", 0x9a560c);

    /// <summary>Free.</summary>
    public static readonly Tone Blue = new("blue", 0x27499e);

    /// <summary>Give up.</summary>
    public static readonly Tone Red = new("red", 0xa3163f);

    /// <summary>Opens something.</summary>
    public static readonly Tone Violet = new("violet", 0x3a2168);

    /// <summary>Not possible.</summary>
    public static readonly Tone Grey = new("grey", 0x6d6a86);

    private Tone(string name, int deep)
    {
        Name = name;
        Deep = Palette.Hex(deep);
    }

    /// <summary>As in the names of sprites.</summary>
    public string Name { get; }

    /// <summary>The outline of letters on this colour.</summary>
    public Color Deep { get; }
}
