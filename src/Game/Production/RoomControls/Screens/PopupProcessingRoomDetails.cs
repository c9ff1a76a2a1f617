/*
 * Gives the shared room screen the state, purchase option, picture and toast icons of the
 * processing room, while the base class sells the levels.
 */
namespace Greenstack.Game;

/// <summary>Levels the processing room, and with it the cart.</summary>
public sealed class PopupProcessingRoomDetails() : PopupRoomDetails(Profile, new ProcessingRoomStatsUI())
{
    /// <summary>
    /// The role is StockRoom, which the base class passes on to the milestone card, the picture and
    /// the outlook.
    /// </summary>
    private static readonly RoomProfile Profile =
        new(ManagerRoles.StockRoom, "popup-title-middle-room", "label-minecart-wData", "label-maxLevelReached", "Upgrade_Cart");

    protected override StateWithLevelMilestones Room => LocationState.ProcessingRoom;

    protected override LevelUpgradeOptions Option
    {
        get => GameState.Options.ProcessingUpgradeOption;
        set => GameState.Options.ProcessingUpgradeOption = value;
    }

    protected override (SortingGroup Art, Rect Part) Showpiece(GameScene scene) =>
        (scene.ProcessingRoom.Art, ProcessingRoomController.Showpiece);

    protected override string ToastIcon(Booster boost) =>
        boost.BoosterType == BoosterTypes.ConveyorSpeed ? "icons/cart" : "Boost-Processing-Duration";
}
