namespace Greenstack.Game;

/// <summary>Gain levels of managers. In a tournament, the managers of the running event count too.</summary>
public sealed class ManagerUpgradeProcessor : BaseRarityProcessor
{
    private double? _currentValue;

    public override double CurrentValue => _currentValue ??= Measure();

    public override double LeftToDo(GoalSetting row) => SumInReach(row, GameSettingsManager.Settings.Managers, LevelsLeft);

    public override void OnManagerUpgraded() => _currentValue = null;

    private double Measure()
    {
        int levels = LevelsAt(MainGame);
        if (GoalState is { IsTournamentGoal: true } && EventManager.ActivePlayerEvent is { } running)
            levels += LevelsAt(running.Key);
        return levels;
    }

    // Finding a manager isn't an upgrade, so level 1 only counts once the manager is past it.
    private int LevelsAt(string locationId) => ManagerStateQuery.Instance.UnlockedManagersByRarity(Rarity, locationId)
        .Sum(static manager => manager.Level > 1 ? manager.Level : 0);
}
