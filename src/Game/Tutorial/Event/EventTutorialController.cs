namespace Greenstack.Game;

/// <summary>Shows the player round an event. It runs again at every event that deals its own strains.</summary>
public sealed class EventTutorialController() : TutorialController<EventTutorialController>(
    new WelcomeEventStep(),
    new CoinsHUDInfoStep(),
    new EventGoalsStep(),
    new UnlockTableStep(),
    new SwapItemStep())
{
    private Widget[] waysHome = [];

    public override int CurrentStepNumber
    {
        get => GameState.TutorialEventStepNumber;
        set => GameState.TutorialEventStepNumber = value;
    }

    protected override bool IsAtItsLocation => LocationState.IsEventLocation && !AppSettings.Current.SkipTutorial;

    protected override string ChapterEvent => "event_tutorial_chapter";

    protected override string Chapter => ((EventTutorialStepId)CurrentStepNumber).ToString();

    /// <summary>The way home always stays open.</summary>
    public override void EnableHUDButtons(bool enable)
    {
        base.EnableHUDButtons(enable);
        EnableHUDButton(HUDButton.Map, true);
    }

    public override void DisableTutorialController()
    {
        GameState.HasCompletedEventTutorial = true;
        base.DisableTutorialController();
    }

    protected override void RegisterHudButtons()
    {
        base.RegisterHudButtons();
        HUDButtonDict[HUDButton.Goals] = HudController.GoalsButton;
        HUDButtonDict[HUDButton.Store] = HudController.EventStoreButton;
        HUDButtonDict[HUDButton.Map] = HudController.MapButton;
        waysHome = [HudController.MapButton, HudController.Ledge.EventExitSpot];
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsAtItsLocation && PopupController?.TopMostPopup is null)
            TutorialStage.Required.LeaveOpen(waysHome);
    }

    protected override void OnStart()
    {
        // The loading screen is still up when the player arrives, so it isn't enough to look once.
        Listen(GameEvents.OnLocationChanged, () => Owner.Active = !HasCompletedAllSteps);
        base.OnStart();
    }
}
