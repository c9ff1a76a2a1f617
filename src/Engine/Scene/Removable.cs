namespace Greenstack.Engine;

public static class Removable
{
    /// <summary>The reference, or null when it leads to something removed: the one test for every kept reference.</summary>
    public static T? OrNull<T>(this T? reference)
        where T : class => reference is IRemovable { IsAlive: false } ? null : reference;
}
