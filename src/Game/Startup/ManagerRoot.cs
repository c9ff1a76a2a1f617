namespace Greenstack.Game;

/// <summary>The object that carries all managers for the whole run.</summary>
public static class ManagerRoot
{
    public static SceneObject Build()
    {
        var root = new SceneObject("Managers") { Components = [new KeepAcrossScenes(), new GameManagerController()] };
        foreach (Component manager in CreateManagers())
            root.AddChildWith(manager);
        return root;
    }

    /// <summary>In the order in which they start and are called. Whatever reads the state comes after the save manager.</summary>
    private static Component[] CreateManagers() =>
    [
        // What everything stands on
        new CoroutineManager(),
        new AssetManager(),
        new LocalConfig(),
        new GameSettingsManager(),
        new GameStateManager(),
        new GameStateSaveManager(),
        new AnalyticsManager(),

        // Core and state
        new TimeManager(),
        new TimerManager(),
        new GameStateQuery(),
        new InventoryManager(),
        new TestGroupManager(),
        new GameConfigLoadManager(),
        new RemoteAssetManager(),
        new LocationSkinManager(),
        new SoundManager(),
        new AndroidBackButtonManager(),

        // Texts: in this order a new player's table is taken only once
        new LocalizationLoadManager(),
        new LocalizationController(),
        new LocalizationManager(),

        .. Features.All.SelectMany(feature => feature.Managers()),
    ];
}
