using Microsoft.Xna.Framework;

namespace Greenstack.Desktop;

/// <summary>
/// Where a window stands. It is measured from the corner of the frame, which stays put while the desktop adds the frame.
/// </summary>
/// <param name="Corner">The upper left corner of its frame.</param>
/// <param name="Inset">The distance from there to the inside: the border's width and the title bar's height.</param>
/// <param name="Size">The size of the inside.</param>
/// <param name="IsMaximised">If true, the other values tell where it stands when it isn't.</param>
internal readonly record struct WindowPlace(Point Corner, Point Inset, Point Size, bool IsMaximised = false)
{
    public Rectangle Inside => new(Corner + Inset, Size);
}
