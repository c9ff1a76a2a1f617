/*
 * Counts taps in the goal's own counter, and only for the strain whose key is in the goal's data.
 * CustomDataForState draws that key from the unlocked strains, and the icon, the title and the tap
 * check then all go by it.
 */
namespace Greenstack.Game;

/// <summary>Tap buds off the tables of one strain, whose key the goal keeps. Taps at an event don't count.</summary>
public sealed class PlantTapGoalProcessor : BaseGoalProcessor
{
    public override double CurrentValue => Counter;

    public override Sprite? CustomIconSprite => Strain?.BudSprite;

    public override string? CustomTitle => GoalState is { } goal && Strain is { } strain
        ? LocalizationController.Format("goal-title-TapPlants", strain.Name, goal.TargetValue.ToFigure())
        : null;

    private static IEnumerable<StrainState> UnlockedStrains =>
        GameState.AllStrains.Values.Where(strain => strain is { IsUnlocked: true, StrainSetting: not null });

    private StrainSetting? Strain => GameSettingsManager.FindStrain(GoalState?.Data);

    /// <summary>
    /// With no unlocked strain there would be no key to draw.
    /// </summary>
    public override bool IsPlayerEligible(GoalSetting row) => base.IsPlayerEligible(row) && UnlockedStrains.Any();

    /// <summary>
    /// An empty key stands for no strain when nothing is unlocked.
    /// </summary>
    public override string CustomDataForState(GoalState state) => UnlockedStrains.Random()?.Key ?? "";

    public override void OnTapBudCreated(PlotComponent plot)
    {
        if (!EventManager.IsCurrentLocationEvent && GoalState is { } goal && plot.PlotState.StrainKey == goal.Data)
            goal.Counter++;
    }
}
