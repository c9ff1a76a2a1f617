/*
 * Gives the shared room screen what is particular to the dispensary, while the base class does the
 * buying and refreshing.
 */
namespace Greenstack.Game;

/// <summary>Levels the dispensary.</summary>
public sealed class PopupDispensaryDetails() : PopupRoomDetails(Profile, new DispensaryStatsUI())
{
    /// <summary>
    /// Static because it is an argument to the base constructor, where instance members can't be
    /// used yet.
    /// </summary>
    private static readonly RoomProfile Profile =
        new(ManagerRoles.Dispensary, "popup-title-dispensary", "label-store-wData", "max-level-reached", "Upgrade_Shop");

    protected override StateWithLevelMilestones Room => LocationState.Dispensary;

    protected override LevelUpgradeOptions Option
    {
        get => GameState.Options.DispensaryUpgradeOption;
        set => GameState.Options.DispensaryUpgradeOption = value;
    }

    protected override (SortingGroup Art, Rect Part) Showpiece(GameScene scene) =>
        (scene.Dispensary.Art, DispensaryController.Showpiece);

    /// <summary>
    /// Boosts that don't concern customers fall back to the cash icon.
    /// </summary>
    protected override string ToastIcon(Booster boost) =>
        boost.BoosterType is BoosterTypes.CustomerRate or BoosterTypes.CustomerSpeed ? "Boost-Customer" : "Icon-Cash";
}
