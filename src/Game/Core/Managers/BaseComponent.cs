namespace Greenstack.Game;

/// <summary>
/// The base of the game's components, with shortcuts to the shared services. Nothing is cached, so every read is up to date.
/// What lives in the play scene is nullable because it may be missing; the managers always exist.
/// </summary>
public abstract class BaseComponent : Component
{
    /// <summary>The current country, or the one this object is tied to. Needs the player's state.</summary>
    public virtual CountryState CountryState => GameState.CurrentCountryState;

    /// <summary>The current location, or the one this object is tied to. Needs the player's state.</summary>
    public virtual GrowLocationState LocationState =>
        GameState.CurrentLocationState ?? throw new InvalidOperationException("No location is current.");

    /// <summary>The live state, which exists once the manager root has started.</summary>
    protected static GameState GameState => LiveState.Required;

    /// <summary>For code that may run before the state is loaded.</summary>
    protected static GameState? GameStateOrNull => LiveState.OrNull;

    protected static DefaultSettings DefaultSettings => GameSettingsManager.Defaults;

    protected static GameStateManager GameStateManager => GameStateManager.Instance;

    protected static GameSettingsManager GameSettingsManager => GameSettingsManager.Instance;

    protected static GameStateQuery GameStateQuery => GameStateQuery.Instance;

    protected static StrainStateQuery StrainStateQuery => StrainStateQuery.Instance;

    protected static InventoryManager InventoryManager => InventoryManager.Required;

    protected static TimerManager TimerManager => TimerManager.Instance;

    protected static LocalizationManager LocalizationManager => LocalizationManager.Instance;

    protected static LocalizationController LocalizationController => LocalizationController.Instance;

    protected static AssetManager AssetManager => AssetManager.Required;

    protected static AnalyticsManager AnalyticsManager => AnalyticsManager.Instance;

    protected static EventManager EventManager => EventManager.Instance;

    protected static LocationSkinManager LocationSkinManager => LocationSkinManager.Instance;

    protected static GameScene? GameScene => GameScene.Instance;

    protected static PopupController? PopupController => PopupController.Instance;

    protected static DooberController? DooberController => DooberController.Instance;

    protected static ToastManager? ToastManager => ToastManager.Instance;

    protected static OverlayMessageManager? OverlayMessage => OverlayMessageManager.Instance;

    /// <summary>Listens to an event until this component is destroyed.</summary>
    protected void Listen(GameEvent gameEvent, Action handler) => gameEvent.Add(handler, this);

    /// <inheritdoc cref="Listen(GameEvent, Action)"/>
    protected void Listen<T>(GameEvent<T> gameEvent, Action<T> handler) => gameEvent.Add(handler, this);

    /// <inheritdoc cref="Listen(GameEvent, Action)"/>
    protected void Listen<T1, T2>(GameEvent<T1, T2> gameEvent, Action<T1, T2> handler) => gameEvent.Add(handler, this);
}
