namespace Greenstack.Game;

/// <summary>
/// The last boot step: the intro for a new player, then the play scene. It never completes, because its scene is replaced.
/// </summary>
public sealed class GameSceneLoader : BaseLoader
{
    public const string IntroSceneName = "IntroWithFixes02";

    /// <summary>Null once the play scene has taken the boot scene's place.</summary>
    public static GameSceneLoader? instance => PreloaderScene.Instance?.Owner.Find<GameSceneLoader>();

    /// <summary>The intro is playing over the boot scene, and the play scene isn't loading yet.</summary>
    public bool IntroLoaded { get; private set; }

    public override float Weight => 0.25f;

    public override string Message => LocalizationController.GetText("preload-text1") ?? "Counting Your Coins";

    private SceneLoader Scenes => Owner.World.Scenes;

    public bool GetIntroLoaded() => IntroLoaded;

    /// <summary>Ends the intro and goes on to the play scene.</summary>
    public void UnloadIntro()
    {
        if (!IntroLoaded)
            return;
        IntroLoaded = false;
        Scenes.Unload(IntroSceneName);
        StartRoutine(LoadPlayScene());
    }

    protected override void StartLoader()
    {
        IntroLoaded = GameState.TutorialStepNumber == 0
            && !TestGroupManager.IsInGroup("skip_cutscene")
            && Scenes.Exists(IntroSceneName);
        if (IntroLoaded)
            Scenes.Load(IntroSceneName, additive: true);
        else
            StartRoutine(LoadPlayScene());
    }

    private IEnumerator<Wait> LoadPlayScene()
    {
        SceneChange load = Scenes.Load(PlayScene.Name);
        while (!load.IsDone)
        {
            yield return Wait.EndOfFrame;
            TriggerProgress(load.Progress);
        }
    }
}
