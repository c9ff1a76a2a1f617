namespace Greenstack.Engine;

public static class Removable
{
    /// <summary>The reference, or null if what it refers to has been removed. Read every kept reference through this.</summary>
    public static T? OrNull<T>(this T? reference)
        where T : class => reference is IRemovable { IsAlive: false } ? null : reference;
}
