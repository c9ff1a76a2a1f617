/*
 * Gives RoomUpgradeStep the processing room's state, its upgrade button and a text ID; the flow
 * itself is inherited.
 */
namespace Greenstack.Game;

/// <summary>Levels the processing room.</summary>
public sealed class TutoStepMinecart() : RoomUpgradeStep<PopupProcessingRoomDetails>("tutorial-base-step14")
{
    protected override StateWithLevelMilestones Room => LocationState.ProcessingRoom;

    protected override RoomUpgradeButton RoomButton => GameScene.Required.ProcessingRoom.UpgradeButton;
}
