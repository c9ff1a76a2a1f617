/*
 * Owns the tournament chip and decides on each update where it hangs and whether it shows. The
 * constructor builds the chip in the ledge, and OnUpdate moves it to a spare spot among the table
 * tools while replanting. The component is attached to the HUD's owner and not to the chip, so it
 * goes on updating while the chip is inactive. Tournament state is read from the event manager
 * when needed, and the alert manager's IsAlerting keeps the chip up during an alert.
 */
namespace Greenstack.Game;

/// <summary>The tournament's chip on the ledge: the time left, or a prompt to collect.</summary>
public sealed class GoalTournamentActiveHUD : Singleton<GoalTournamentActiveHUD>
{
    private readonly Widget usualSpot;

    /// <summary>The same place, for alerts that show while replanting has hidden the ledge.</summary>
    private readonly Row replantingSpot = new Row().At(Ledge.TournamentX, HUDController.TopBarHeight);

    public GoalTournamentActiveHUD(HUDController hud)
    {
        Chip = new HudChip(RoundButton.Red, TournamentLook.Crown, OnClicked) { Name = "Tournament", Active = false };
        Chip.HasReward = () => ShouldShowBadge;
        Chip.Symbol.Add(new TournamentPointDooberTarget());
        Chip.AddChild(LedgePiece.Shrunk(new Badge(() => ShouldShowBadge), 36, 13));
        Chip.Words.Holding(
            new CountdownLabel(() => Tournaments.ActiveTournamentState?.TimeRemaining ?? 0, HudChip.FigureStyle)
                .ShownWhen(() => !ShouldShowBadge),
            new CollectHint(giftSize: 26).ShownWhen(() => ShouldShowBadge));
        usualSpot = hud.Ledge.TournamentSpot.Holding(Chip);
        hud.TableTools.AddChild(replantingSpot);
    }

    public HudChip Chip { get; }

    public bool IsVisible => Chip.IsActiveInScene;

    /// <summary>
    /// The badge, the countdown, the collect hint and the chip's HasReward all ask this one
    /// property, so they change together.
    /// </summary>
    public bool ShouldShowBadge => Tournaments.TournamentWithUncollectedRewards is not null;

    private static TournamentEventManager Tournaments => TournamentEventManager.Instance;

    public void BounceScaleIn() => Chip.BounceIn();

    public void OnClicked()
    {
        // A running tournament or waiting rewards come before the announcement of another
        // tournament. With none of these, a click does nothing.
        if (Tournaments.UncollectedOrActiveTournamentState is not null)
            PopupController?.Create<PopupTournament>();
        else if (Tournaments.LiveOrUpcomingTournament is not null)
            PopupController?.Create<PopupTournamentAnnounce>().ShowTournamentJoin();
    }

    protected override void OnUpdate()
    {
        bool isReplanting = ReplantingModeManager.Instance.IsReplanting;
        Widget spot = isReplanting ? replantingSpot : usualSpot;
        // The chip is moved only when its spot changes, not added again on every update.
        if (Chip.Parent != spot)
            spot.AddChild(Chip);
        Chip.Interactable = !isReplanting;
        // During replanting only an alert brings the chip up, and the line above keeps it from
        // being clicked then. Otherwise a running tournament or uncollected rewards are enough.
        Chip.Active = TournamentGoalProgressAlertManager.Instance.IsAlerting
            || (!isReplanting && Tournaments.UncollectedOrActiveTournamentState is not null);
    }
}
