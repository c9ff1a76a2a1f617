namespace Greenstack.Game;

/// <summary>
/// Switches between buying a table's levels one by one and buying as many as possible up to its next milestone.
/// </summary>
public sealed class ButtonGrowUpgradeOption : BaseComponent
{
    public static LevelUpgradeOptions UpgradeOption
    {
        get => GameState.Options.GrowRoomUpgradeOption;
        set => GameState.Options.GrowRoomUpgradeOption = value;
    }

    public static bool IsMax => UpgradeOption == LevelUpgradeOptions.Max;

    public static void ToggleOption()
    {
        UpgradeOption = IsMax ? LevelUpgradeOptions.x1 : LevelUpgradeOptions.Max;
        GameEvents.Trigger_GrowRoomUpgradeOptionChanged();
    }

    protected override void OnAttach()
    {
        var options = new Segment(["label-max", "label-x1"], () => IsMax ? 0 : 1, _ => ToggleOption(), Axis.Vertical);
        Owner.AddChild(new TableToolDrawer().Holding(options.Named("Table option").Sized(50, 116).CenterAt(38, 744)));
    }
}
