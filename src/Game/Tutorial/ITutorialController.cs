namespace Greenstack.Game;

/// <summary>A tutorial, as the rest of the game sees it. It adds itself to <see cref="GameState.TutorialControllers"/>.</summary>
public interface ITutorialController
{
    /// <summary>A running step holds the scene.</summary>
    bool IsTutorialControllingScene { get; }
}
