namespace Greenstack.Game;

/// <summary>The way into the game.</summary>
public static class GreenstackGame
{
    /// <summary>
    /// Starts the game in the current world, which has been given its <see cref="DataFolder"/>, <see cref="Preferences"/>
    /// and <see cref="Web"/>. The boot scene appears with the world's next frame.
    /// </summary>
    public static void Launch(AppSettings settings)
    {
        World.Provide(settings);
        SceneLoader scenes = World.Current.Scenes;
        scenes.Register(BootScene.Definition);
        scenes.Register(IntroManager.Definition);
        scenes.Register(PlayScene.Definition);
        scenes.Load(BootScene.BuildIndex);
    }
}
