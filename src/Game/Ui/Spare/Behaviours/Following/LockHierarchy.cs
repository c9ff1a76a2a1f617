namespace Greenstack.Game;

/// <summary>Moves objects back to the places among their siblings that their <see cref="GetSiblings"/> name.</summary>
public sealed class LockHierarchy(params SceneObject[] objs) : Component
{
    protected override void OnFixedUpdate()
    {
        foreach (SceneObject locked in objs)
        {
            if (locked.Find<GetSiblings>() is { } place)
                locked.SetSiblingIndex(place.DefaultSiblings);
        }
    }
}
