namespace Greenstack.Game;

/// <summary>Live events.</summary>
public sealed class EventsSetup : FeatureSetup
{
    public override Component[] Managers() =>
    [
        new EventManager(),
        new EventRewardGoalManager(),
    ];

    public override void AddToPlayScene(SceneObject scene) => scene.AddChildWith(new EventScreens());
}
