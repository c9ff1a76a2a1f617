namespace Greenstack.Game;

/// <summary>Something in the world that reacts to a finger.</summary>
public interface ITouchInteractable
{
    void Swiped(Touch touch);

    /// <summary>A finger came down on it and was lifted there, without scrolling.</summary>
    void Tapped(Touch touch);

    /// <summary>Called in every frame with a finger over it, including the first and the last.</summary>
    void Interact(Touch touch);

    void TouchStarted(Touch touch);
}
