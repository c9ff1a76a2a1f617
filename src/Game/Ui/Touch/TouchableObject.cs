namespace Greenstack.Game;

/// <summary>
/// Base of what the player can touch in the world: it is told about fingers over its own or a child's touch area.
/// </summary>
public abstract class TouchableObject : BaseComponent, ITouchInteractable
{
    public virtual void Swiped(Touch touch)
    {
    }

    public virtual void TouchStarted(Touch touch)
    {
    }

    public virtual void Tapped(Touch touch)
    {
    }

    public virtual void Interact(Touch touch)
    {
    }

    /// <summary>Makes a rectangle in the object's own space react to fingers.</summary>
    protected BoxCollider AddTouchArea(Rect area) =>
        Owner.Add(new BoxCollider { Offset = area.Center, Size = area.Size, Layer = TouchController.InteractableLayer });
}
