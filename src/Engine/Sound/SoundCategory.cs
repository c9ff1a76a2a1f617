/*
 * Sorts clips, and the numeric values index the player's buses, so they run from zero.
 */
namespace Greenstack.Engine;

public enum SoundCategory
{
    Effects,
    Music,
}
