/*
 * Chooses between width and height when lines are laid out, widgets shrink or a drag looks for its
 * scroll view.
 */
namespace Greenstack.Engine;

public enum Axis
{
    Horizontal,
    Vertical,
}
