namespace Greenstack.Game;

/// <summary>Gain levels of managers. In a tournament those of the running event count too.</summary>
public sealed class ManagerUpgradeProcessor : BaseRarityProcessor
{
    private double? _currentValue;

    public override double CurrentValue => _currentValue ??= Measure();

    public override void OnManagerUpgraded() => _currentValue = null;

    private double Measure()
    {
        int levels = LevelsOf(GameState.AllManagers);
        if (GoalState is { IsTournamentGoal: true } && EventManager.ActivePlayerEvent is { } running)
            levels += LevelsOf(running.EventManagers);
        return levels;
    }

    // Finding a manager is no upgrade, so level 1 counts only once it has been left behind.
    private int LevelsOf(Dictionary<string, ManagerState> managers) =>
        SumOverManagers(managers, Rarity, static manager => manager.Level > 1 ? manager.Level : 0);
}
