/*
 * Runs the main tutorial as a fixed sequence of steps, whose position is kept in GameState. The
 * number is read as a BaseGameTutorialStepId, so the constructor's order and the enum's order must
 * stay the same: ChestFreeStep is passed at index 7, and ChestFree is 7. Comparisons with that id
 * decide which HUD buttons stay off, whether the ledge is held back and whether alerts are shown.
 * Inserting or moving a step therefore means changing both lists, and it shifts the meaning of
 * numbers already stored.
 */
namespace Greenstack.Game;

/// <summary>Leads a new player from the first table to the first renovation, and unlocks most of the game on the way.</summary>
public sealed class BaseGameTutorialController() : TutorialController<BaseGameTutorialController>(
    new WelcomeStep(),
    new AssignTableStep(),
    new WendrickTalkStep(),
    new TapTableStep(),
    new ExplainCartStep(),
    new CustomerAppearsStep(),
    new UpgradeTableStep(),
    new ChestFreeStep(),
    new UpgradeItemStep(),
    new HUDBoostStep(),
    new TutoStepMinecart(),
    new TutoStepStore(),
    new BoostStoreStep(),
    new GoalsStep(),
    new IntroAlertsStep(),
    new DailyDealsStep(),
    new IntroManagersStep(),
    new ManagerLocationStep(),
    new MapStep(),
    new RenovateStep())
{
    public override int CurrentStepNumber { get => GameState.TutorialStepNumber; set => GameState.TutorialStepNumber = value; }

    protected override bool IsAtItsLocation => !LocationState.IsEventLocation;

    protected override string ChapterEvent => "tutorial_chapter";

    protected override string Chapter => Step.ToString();

    private BaseGameTutorialStepId Step => (BaseGameTutorialStepId)CurrentStepNumber;

    public override void EnableHUDButtons(bool enable)
    {
        base.EnableHUDButtons(enable);
        // The restrictions below apply only in the tutorial's own location and until it is
        // completed; otherwise the base result stands.
        if (!IsAtItsLocation || GameState.HasCompletedTutorial)
            return;
        // The two limits differ: the map is held off through step 8, UpgradeItem, but the goals
        // button through step 13, Goals itself, because that comparison is inclusive.
        if (Step < BaseGameTutorialStepId.BoostHUD)
            EnableHUDButton(HUDButton.Map, false);
        if (Step <= BaseGameTutorialStepId.Goals)
            EnableHUDButton(HUDButton.Goals, false);
    }

    public override void DisableTutorialController()
    {
        GameState.HasCompletedBoostTutorial = true;
        GameState.HasCompletedDispensaryTutorial = true;
        GameState.HasCompletedProcessingTutorial = true;
        // Once this is set, EnableHUDButtons returns before it switches the map or goals button
        // off again.
        GameState.HasCompletedTutorial = true;
        HudController.Ledge.IsHeldBack = false;
        ShowAllAlerts();
        base.DisableTutorialController();
    }

    protected override void RegisterHudButtons()
    {
        base.RegisterHudButtons();
        HUDButtonDict[HUDButton.ChampionCollection] = HudController.ManagersButton;
        HUDButtonDict[HUDButton.ItemCollection] = HudController.StrainsButton;
        HUDButtonDict[HUDButton.Goals] = HudController.GoalsButton;
        HUDButtonDict[HUDButton.Store] = HudController.StoreButton;
        HUDButtonDict[HUDButton.Map] = HudController.MapButton;
        HUDButtonDict[HUDButton.Renovate] = HudController.Ledge.PlaceSpot;
        HUDButtonDict[HUDButton.IdleProfit] = HudController.IncomeButton;
    }

    protected override void InitializeTutorialUI()
    {
        base.InitializeTutorialUI();
        HoldBackLedge();
        // A player who resumes at step 14 or later gets the alerts back here.
        if (Step >= BaseGameTutorialStepId.IntroAlerts)
            ShowAllAlerts();
    }

    protected override void OnStart()
    {
        HoldBackLedge();
        base.OnStart();
    }

    /// <summary>
    /// Computed from the current step at each call, so it holds the ledge back through step 8 and
    /// releases it from step 9 on.
    /// </summary>
    private void HoldBackLedge() => HudController.Ledge.IsHeldBack = Step < BaseGameTutorialStepId.BoostHUD;
}
