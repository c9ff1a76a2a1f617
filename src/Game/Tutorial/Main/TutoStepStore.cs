/*
 * Gives RoomUpgradeStep the dispensary's state and upgrade button, and sets a flag in the game
 * state when OnTutorialAdvanced is called.
 */
namespace Greenstack.Game;

/// <summary>Levels the dispensary.</summary>
public sealed class TutoStepStore() : RoomUpgradeStep<PopupDispensaryDetails>("tutorial-base-step15")
{
    protected override StateWithLevelMilestones Room => LocationState.Dispensary;

    protected override RoomUpgradeButton RoomButton => GameScene.Required.Dispensary.UpgradeButton;

    public override void OnTutorialAdvanced() => GameState.HasCompletedDispensaryTutorial = true;
}
