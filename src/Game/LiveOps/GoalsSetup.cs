/*
 * Plugs goals and tournaments into the game by supplying their managers, attaching their HUD
 * controllers and offering cheats that act on the managers' shared instances.
 */
namespace Greenstack.Game;

/// <summary>Goals and tournaments.</summary>
public sealed class GoalsSetup : FeatureSetup
{
    public override Component[] Managers() =>
    [
        new MainGameGoalManager(),
        new TournamentEventManager(),
        new TournamentGoalManager(),
        new TournamentScoreManager(),
        new TournamentGoalProgressAlertManager(),
    ];

    /// <summary>
    /// The tournament chip reads the event and alert managers through Instance on each update, so
    /// those must exist before the HUD starts to update.
    /// </summary>
    public override void AddToHud(HUDController hud)
    {
        hud.GoalsButton.Add(new GoalButtonController(hud.GoalsButton));
        hud.Owner.Add(new GoalTournamentActiveHUD(hud));
    }

    public override Cheat[][] CheatRows() =>
    [
        [new("New goals", DrawNewGoals), new("+1000 crowns", ScoreCrowns)],
        [new("Announce cup", Announce), new("Lift cup ban", LiftBan)],
    ];

    private static void DrawNewGoals()
    {
        MainGameGoalManager goals = MainGameGoalManager.Instance;
        foreach (GoalSlotState slot in goals.AllGoalSlots)
            goals.SkipGoalInSlot(slot);
        goals.ResetAllGoals();
        TournamentGoalManager.Instance.ResetAllGoals();
    }

    /// <summary>Moves the start of the tournament's first goal back, so that it scores in the normal way.</summary>
    private static void ScoreCrowns()
    {
        // The pattern lets only a first goal worth more than 0 crowns through, which rules out a
        // division by zero. At 50 crowns a time the start moves back by 20, and 20 × 50 makes
        // 1000. Dividing 1000.0 keeps the fraction for amounts that don't divide evenly.
        if (TournamentGoalManager.Instance.AllGoalSlots is [{ GoalState: { GoalPointDrop: > 0 } goal }, ..])
            goal.ValueAtStart -= 1000.0 / goal.GoalPointDrop;
    }

    private static void Announce() => PopupController.Required.Create<PopupTournamentAnnounce>().ShowTournamentJoin();

    private static void LiftBan() => TournamentEventManager.Instance.LiftBan();
}
