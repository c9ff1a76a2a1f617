namespace Greenstack.Game;

/// <summary>The first scene: the boot screen and a new manager root.</summary>
public static class BootScene
{
    public const int BuildIndex = 0;

    public static SceneDefinition Definition => new(BuildIndex, "Boot", Build);

    private static void Build(SceneObject scene)
    {
        // No manager from an earlier boot may survive.
        GameManagerController.InstanceOrNull?.Owner.DestroyNow();

        scene.AddChild(ManagerRoot.Build());
        scene.AddChildWith(new Camera());
        scene.AddChildWith(new OverlayMessageManager());
        scene.AddChildWith(new BootScreen(scene.AddChildWith(new PreloaderScene())));
    }
}
