using System.Text.Json.Serialization;

namespace Greenstack.Game;

/// <summary>The base of records, design rows and other plain objects, with shortcuts to the shared services.</summary>
public abstract class BaseNonComponent
{
    /// <summary>
    /// The current location, or the one this object is tied to. It must never be serialized:
    /// asking for it creates a missing location in the state.
    /// </summary>
    [JsonIgnore]
    public virtual GrowLocationState? LocationState => GameStateOrNull?.CurrentLocationState;

    /// <summary>The live state, which exists once the manager root has started.</summary>
    protected static GameState GameState => LiveState.Required;

    /// <summary>For code that may run before the state is loaded.</summary>
    protected static GameState? GameStateOrNull => LiveState.OrNull;

    protected static DefaultSettings DefaultSettings => GameSettingsManager.Defaults;

    protected static GameStateManager GameStateManager => GameStateManager.Instance;

    protected static GameSettingsManager GameSettingsManager => GameSettingsManager.Instance;

    protected static GameStateQuery GameStateQuery => GameStateQuery.Instance;

    protected static InventoryManager InventoryManager => InventoryManager.Required;

    protected static TimerManager TimerManager => TimerManager.Instance;

    protected static LocalizationManager LocalizationManager => LocalizationManager.Instance;

    protected static AssetManager AssetManager => AssetManager.Required;

    protected static AnalyticsManager AnalyticsManager => AnalyticsManager.Instance;

    protected static EventManager EventManager => EventManager.Instance;

    protected static GameScene? GameScene => GameScene.Instance;

    protected static PopupController? PopupController => PopupController.Instance;
}
