namespace Greenstack.Desktop;

/// <summary>How much of the window the player may notice, which decides how hard it works.</summary>
internal enum Attention
{
    /// <summary>It has the keyboard or the pointer.</summary>
    Full,

    /// <summary>It may be seen out of the corner of an eye.</summary>
    Aside,

    /// <summary>Minimised a short while ago: the game plays on, silent and undrawn.</summary>
    Hidden,

    /// <summary>Minimised for long: the game is paused, and the time counts as an absence.</summary>
    Away,
}
