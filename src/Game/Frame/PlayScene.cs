/*
 * Builds the play scene from a camera and a GameScene object, which in turn holds the
 * PopupController as its child.
 */
namespace Greenstack.Game;

/// <summary>The scene in which the game is played.</summary>
public static class PlayScene
{
    public const int BuildIndex = 1;
    public const string Name = "Game";

    public static SceneDefinition Definition => new(BuildIndex, Name, Build);

    private static void Build(SceneObject scene)
    {
        scene.AddChildWith(new Camera());
        scene.AddChildWith(new GameScene()).Owner.AddChildWith(new PopupController());
    }
}
