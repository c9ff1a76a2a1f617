namespace Greenstack.Desktop;

/// <summary>Tells from the window's state how much attention it has. Times are seconds of one steady clock.</summary>
internal sealed class AttentionWatch
{
    /// <summary>Looking elsewhere for less than this costs no income and brings no welcome-back screen.</summary>
    public const double GraceSeconds = 180;

    private double? minimisedSince;

    /// <summary>Frames of up to a third of a second earn as much as short ones.</summary>
    public static double FrameSeconds(Attention attention) => attention switch
    {
        Attention.Full => 1.0 / 60,
        Attention.Aside => 1.0 / 15,
        _ => 1.0 / 4,
    };

    /// <param name="windowFlags">SDL's.</param>
    public Attention Look(uint windowFlags, double now)
    {
        if ((windowFlags & Sdl.MinimisedFlag) == 0)
        {
            minimisedSince = null;
            return (windowFlags & (Sdl.KeyboardFlag | Sdl.PointerFlag)) != 0 ? Attention.Full : Attention.Aside;
        }

        minimisedSince ??= now;
        return now - minimisedSince < GraceSeconds ? Attention.Hidden : Attention.Away;
    }
}
