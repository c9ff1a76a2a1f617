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

        // By index, because those who hear of an ended ability may add slots.
        List<ManagerLocationState> slots = LocationState.Managers;
        for (int i = 0; i < slots.Count; i++)
            slots[i].AdvancePhase();
    }

    /// <summary>Mends a save in which a manager is locked although hired, or although new players now start with him.</summary>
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
