namespace Greenstack.Game;

/// <summary>
/// Runs a tutorial: shows the current step while the scene is clear for it, moves on from step to step, locks and unlocks the
/// buttons for them, and switches itself off after the last.
/// </summary>
public abstract class TutorialController<T> : Singleton<T>, ITutorialController
    where T : TutorialController<T>
{
    private bool stepComponentsActive;

    /// <param name="steps">In the order in which they run.</param>
    protected TutorialController(params TutorialBaseStep<T>[] steps) => TutorialSteps = steps;

    /// <summary>Jumps to <see cref="DebugStartStep"/> at the start.</summary>
    public bool DebugMode { get; init; }

    public int DebugStartStep { get; init; }

    /// <summary>
    /// A step holds the scene: it stays whatever screens open, and most of those can't be closed with a key or by a tap outside.
    /// </summary>
    public bool IsTutorialControllingScene { get; set; }

    public IReadOnlyList<TutorialBaseStep<T>> TutorialSteps { get; }

    public abstract int CurrentStepNumber { get; set; }

    public TutorialBaseStep<T>? ActiveStepComponent => TutorialSteps.ElementAtOrDefault(CurrentStepNumber);

    public bool HasCompletedAllSteps => CurrentStepNumber >= TutorialSteps.Count;

    /// <summary>Replanting takes the main buttons away, so no step begins during it.</summary>
    public bool IsSceneClear => IsTutorialControllingScene
        || (!IdleIncomeManager.Instance.IsCoroutineActive
            && (PopupController.Required.TopMostPopup is not { } screen || ActiveStepComponent?.Expects(screen) == true)
            && !ReplantingModeManager.Instance.IsReplanting);

    protected static HUDController HudController => HUDController.Required;

    protected Dictionary<HUDButton, SceneObject?> HUDButtonDict { get; } = [];

    protected abstract bool IsAtItsLocation { get; }

    /// <summary>The analytics event that reports a finished step.</summary>
    protected abstract string ChapterEvent { get; }

    protected abstract string Chapter { get; }

    private bool ShouldActivateStepComponents => !HasCompletedAllSteps && IsAtItsLocation && IsSceneClear;

    public void AdvanceTutorial()
    {
        if (ActiveStepComponent is not { } step)
            return;
        AnalyticsManager.Send(ChapterEvent, new()
        {
            ["stepNumber"] = CurrentStepNumber,
            ["chapter"] = Chapter,
            ["time_in_game"] = GameState.TimeSpentInGame,
        });
        DisableStepComponents();
        step.OnTutorialAdvanced();
        CurrentStepNumber++;
        OpenEverything();
        GameStateSaveManager.Instance.RequestSave();
        DisableTutorialControllerIfComplete();

        // The next step begins at once, or the mask would flicker.
        Refresh();
    }

    public virtual void DisableTutorialController()
    {
        DisableStepComponents();
        OpenEverything();
        Owner.Active = false;
    }

    public void Refresh()
    {
        if (stepComponentsActive == ShouldActivateStepComponents)
            return;
        if (stepComponentsActive)
        {
            DisableStepComponents();
            OpenEverything();
        }
        else
        {
            InitializeTutorialUI();
            stepComponentsActive = true;
            ActiveStepComponent?.Owner.Active = true;
        }
    }

    /// <summary>Takes hold of the scene, locks every button and hides the banners. Steps unlock what they point at.</summary>
    public void LockDown()
    {
        IsTutorialControllingScene = true;
        EnableEverything(false);
    }

    public virtual void EnableHUDButtons(bool enable)
    {
        foreach (HUDButton button in HUDButtonDict.Keys)
            EnableHUDButton(button, enable);
    }

    public Button? EnableHUDButton(HUDButton button, bool interactable)
    {
        Button? found = GetHUDButton(button);
        found?.Interactable = interactable;
        return found;
    }

    public Button? GetHUDButton(HUDButton button) =>
        HUDButtonDict.GetValueOrDefault(button).OrNull()?.FindBelow<Button>(includeInactive: true);

    public void EnablePlotButtons(bool enable)
    {
        foreach (PlotComponent plot in GrowRoomController.Required.Plots)
            plot.PBB.Button.Interactable = plot.PUB.Button.Interactable = enable;
    }

    public void ShowAllAlerts() => AlertTutorialMuter.Instance?.TurnOnAlerts();

    protected virtual void RegisterHudButtons()
    {
        HUDButtonDict.Clear();
        HUDButtonDict[HUDButton.Settings] = HudController.SettingsButton;
        HUDButtonDict[HUDButton.AddCoins] = HudController.AddCoins;
        HUDButtonDict[HUDButton.AddElixir] = HudController.AddElixir;
        HUDButtonDict[HUDButton.AddGems] = HudController.AddGems;
        HUDButtonDict[HUDButton.Boost] = HudController.Ledge.BoostSpot;
    }

    protected virtual void InitializeTutorialUI()
    {
        RegisterHudButtons();
        OpenEverything();
        Owner.Active = true;
    }

    protected override void OnAttach()
    {
        foreach (TutorialBaseStep<T> step in TutorialSteps)
            Owner.AddChild(new SceneObject(step.GetType().Name) { Active = false, Components = [step] });
    }

    protected override void OnStart()
    {
        GameState.TutorialControllers.RemoveAll(known => known.OrNull() is null);
        GameState.TutorialControllers.Add(this);
        if (DebugMode)
            CurrentStepNumber = DebugStartStep;
        DisableTutorialControllerIfComplete();
    }

    protected override void OnUpdate() => Refresh();

    private void DisableTutorialControllerIfComplete()
    {
        if (HasCompletedAllSteps)
            DisableTutorialController();
    }

    private void DisableStepComponents()
    {
        stepComponentsActive = false;
        IsTutorialControllingScene = false;
        Owner.SetChildrenActive(false);
    }

    // When the player arrives somewhere, the other tutorial may just have locked the buttons.
    private void OpenEverything()
    {
        if (!GameState.IsAnyTutorialActive)
            EnableEverything(true);
    }

    private void EnableEverything(bool enable)
    {
        EnableHUDButtons(enable);
        EnablePlotButtons(enable);
        RightHUDManager.Required.setInteractableAll(enable);
        AlertBannerController.Required.ShowAllAlerts(enable);
    }
}
