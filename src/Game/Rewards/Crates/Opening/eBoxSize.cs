namespace Greenstack.Game;

/// <summary>The build of a crate: a bag, a chest or an event's box.</summary>
public enum eBoxSize
{
    Low = 0,
    Huge = 1,
    Event = 2,
}
