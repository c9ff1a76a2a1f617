/*
 * Defines the play scene and builds its objects in a fixed order. The camera comes first because
 * the touch, scrolling and game objects are constructed with it, and the features come last
 * because they add their buttons to the finished HUD.
 */
namespace Greenstack.Game;

/// <summary>The scene in which the game is played.</summary>
public static class PlayScene
{
    public const int BuildIndex = 1;
    public const string Name = "Game";

    /// <summary>
    /// Each read makes a new definition. The readiness callback looks up the skin manager only when
    /// it is called, so the definition can be registered before that manager exists.
    /// </summary>
    public static SceneDefinition Definition => new(BuildIndex, Name, Build)
    {
        Readiness = () => LocationSkinManager.Instance.ArtProgress,
    };

    private static void Build(SceneObject scene)
    {
        DraggableCamera camera = scene.AddChildWith(new DraggableCamera());
        scene.AddChildWith(new TouchController(camera));
        scene.AddChildWith(new GameScrollingArea(camera));
        HUDController hud = scene.AddChildWith(new HUDController());
        scene.AddChildWith(new RightHUDManager());
        scene.AddChildWith(new GameScene(camera));
        scene.AddChildWith(new PopupController());
        scene.AddChildWith(new DooberController());
        scene.AddChildWith(new ToastManager());
        scene.AddChildWith(new OverlayMessageManager());
        scene.AddChildWith(new SaveFailureNotice());
        scene.AddChildWith(new CheckForceUpgrade());
        foreach (FeatureSetup feature in Features.All)
        {
            feature.AddToHud(hud);
            feature.AddToPlayScene(scene);
        }
    }
}
