namespace Greenstack.Engine;

/// <summary>A rectangle that moves, turns and scales with its object, for touches to hit and walkers to stay in.</summary>
public sealed class BoxCollider : Component
{
    public Vector2 Size { get; set; }

    /// <summary>The centre of the box in its object's space.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>The name by which <see cref="At"/> asks for it.</summary>
    public string Layer { get; set; } = "";

    public Rect LocalBounds => Rect.Around(Offset, Size);

    /// <summary>The smallest upright rectangle around the box as it stands in the world.</summary>
    public Rect WorldBounds => Owner.LocalToWorld.Apply(LocalBounds);

    private static List<BoxCollider> All => World.Shared<Registry>().Colliders;

    /// <summary>Its place in the order of drawing: that of its object's picture, or else of the group that it is in.</summary>
    private Renderer? StandIn => Owner.Find<Renderer>() ?? Owner.FindAbove<SortingGroup>();

    /// <summary>The front-most enabled collider of a layer under a point of the world.</summary>
    public static BoxCollider? At(Vector2 worldPoint, string layer)
    {
        BoxCollider? front = null;
        foreach (BoxCollider collider in All)
        {
            if (collider.Layer == layer && collider.Contains(worldPoint) && (front is null || collider.IsInFrontOf(front)))
                front = collider;
        }

        return front;
    }

    // A box that is scaled to nothing has no inverse. Without the first test it would seem to hold every point.
    public bool Contains(Vector2 worldPoint) =>
        WorldBounds is { IsEmpty: false } bounds && bounds.Contains(worldPoint)
        && LocalBounds.Contains(Owner.ToLocal(worldPoint));

    /// <summary>A random point of the world inside the box.</summary>
    public Vector2 RandomPointInside()
    {
        Rect box = LocalBounds;
        return Owner.ToWorld(new Vector2(Dice.Range(box.Left, box.Right), Dice.Range(box.Bottom, box.Top)));
    }

    protected override void OnEnable() => All.Add(this);

    protected override void OnDisable() => All.Remove(this);

    private bool IsInFrontOf(BoxCollider other) => StandIn is { } own && other.StandIn is { } theirs && own != theirs
        ? own.IsDrawnOver(theirs)
        : SceneObject.CompareTreeOrder(Owner, other.Owner) > 0;

    private sealed class Registry
    {
        public List<BoxCollider> Colliders { get; } = [];
    }
}
