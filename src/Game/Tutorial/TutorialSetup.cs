namespace Greenstack.Game;

/// <summary>The two tutorials of the play scene. The intro is a scene of its own.</summary>
public sealed class TutorialSetup : FeatureSetup
{
    public override void AddToPlayScene(SceneObject scene)
    {
        scene.AddChildWith(new TutorialStage());
        scene.AddChildWith(new AlertTutorialMuter());
        scene.AddChildWith(new BaseGameTutorialController());
        scene.AddChildWith(new EventTutorialController());
    }
}
