namespace Greenstack.Game;

/// <summary>The place among its siblings at which a <see cref="LockHierarchy"/> holds this object.</summary>
public sealed class GetSiblings : Component
{
    public int DefaultSiblings { get; set; }
}
