namespace Greenstack.Game;

/// <summary>Takes the abilities at the current location from running to cooling down to ready.</summary>
public sealed class ManagerStateController : BaseGameManager<ManagerStateController>
{
    private GameState? repaired;

    protected override void OnUpdate()
    {
        if (!GameStateManager.HasState)
            return;
        if (repaired != GameState)
        {
            repaired = GameState;
            UnlockHiredManagers();
        }

        // Loop by index, because listeners may add slots when an ability ends.
        List<ManagerLocationState> slots = LocationState.Managers;
        for (int i = 0; i < slots.Count; i++)
            slots[i].AdvancePhase();
    }

    /// <summary>
    /// Repairs saves in which a manager is still locked, although he was hired or new players now start with him.
    /// </summary>
    private void UnlockHiredManagers()
    {
        foreach (ManagerLocationState slot in GameStateQuery.AllUnlockedNonEventLocations.SelectMany(l => l.Managers))
        {
            if (slot.ManagerState is not { IsUnlocked: false, ManagerSetting: { } setting } manager)
                continue;
            if (slot.HasPurchased)
            {
                manager.Level = 1;
                manager.ActivatedCount = 1;
            }
            else
            {
                manager.Level = Math.Max(manager.Level, setting.StartLevel);
            }
        }
    }
}
