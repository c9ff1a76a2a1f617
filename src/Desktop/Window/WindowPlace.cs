using Microsoft.Xna.Framework;

namespace Greenstack.Desktop;

/// <summary>Where a window stands. The corner of its frame is what stays put while a desktop frames it.</summary>
/// <param name="Corner">Its frame's, the upper left one.</param>
/// <param name="Inset">From there to the inside: the border's width and the title bar's height.</param>
/// <param name="Size">The inside's.</param>
/// <param name="IsMaximised">The rest then tells where it stands otherwise.</param>
internal readonly record struct WindowPlace(Point Corner, Point Inset, Point Size, bool IsMaximised = false)
{
    public Rectangle Inside => new(Corner + Inset, Size);
}
