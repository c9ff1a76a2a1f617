namespace Greenstack.Game;

/// <summary>Videos and what they pay for.</summary>
public sealed class AdsSetup : FeatureSetup
{
    public override Component[] Managers() =>
    [
        new GlobalAdBoostManager(),
        new AdManager(),
    ];

    public override void AddToPlayScene(SceneObject scene) => World.Provide<ITestAdScreens>(new TestAdScreens());
}
