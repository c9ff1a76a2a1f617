namespace Greenstack.Game;

/// <summary>Call managers of a role, of a rarity, or any. Calls at an event don't count.</summary>
public sealed class ActivateManagerProcessor : BaseGoalProcessor
{
    public override double CurrentValue => Counter;

    public override void OnManagerActivated(ManagerLocationState manager)
    {
        if (EventManager.IsCurrentLocationEvent || Row?.GoalTarget is not { } target)
            return;
        if (target == AnyTarget || target == manager.Role.ToString() || target == manager.Setting?.Rarity.ToString())
            GoalState?.Counter += 1;
    }
}
