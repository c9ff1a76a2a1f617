namespace Greenstack.Game;

/// <summary>Something in the world that answers a finger.</summary>
public interface ITouchInteractable
{
    void Swiped(Touch touch);

    /// <summary>A finger came down on it and was lifted there, without scrolling.</summary>
    void Tapped(Touch touch);

    /// <summary>In every frame with a finger over it, the first and the last included.</summary>
    void Interact(Touch touch);

    void TouchStarted(Touch touch);
}
