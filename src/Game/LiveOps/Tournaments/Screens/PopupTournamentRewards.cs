/*
 * Lists the missions of the shown tournament and the reward of each bracket, below the player's
 * rank and score. Build lays out the frame with two empty parents, and OnShow fills them from the
 * tournament's state. With no tournament to show, OnShow closes the screen.
 */
namespace Greenstack.Game;

/// <summary>What scores in the tournament, and what each bracket of ranks wins.</summary>
public sealed class PopupTournamentRewards : BasePopup
{
    private static readonly TextStyle StandingStyle = TextStyles.OnDark with { Color = Palette.QuietOnDark };

    private readonly UILabel RankText = new(StandingStyle) { Align = TextAlign.Left };
    private readonly UILabel ScoreText = new(StandingStyle) { Align = TextAlign.Left };
    private readonly Panel MissionsParent = new() { Gap = 0, Padding = new Edges(12, 4, 14, 8) };
    private readonly Column RewardsParent = new() { Gap = 9 };

    public PopupTournamentRewards() => ShowTopBar();

    public override void OnShow()
    {
        if (TournamentLook.Shown is not { } tournament)
        {
            Hide();
            return;
        }

        // A rank of 0 means that the player has none yet, which is shown as a dash.
        RankText.text = Standing("popup-rankIs", tournament.PlayerRank > 0 ? $"{tournament.PlayerRank}" : "-");
        ScoreText.text = Standing("popup-scoreIs", $"{tournament.PlayerScore}");
        // Both lists are built anew at each showing. Without this step, a second showing would add
        // its items below the earlier ones.
        Owner.FindAllBelow<MissionListItem>().ForEach(item => item.DestroyNow());
        Owner.FindAllBelow<RankRewardListItem>().ForEach(item => item.DestroyNow());
        // The pattern also drops slots whose GoalState is null.
        IEnumerable<GoalSlotState> missions = tournament.GoalSlots.Where(slot => slot.GoalState is { IsOutOfReach: false });
        // The index counts the filtered missions, so the first one on display has no divider. If
        // the first of three slots is out of reach, the second gets index 0 and the third gets 1.
        foreach ((int i, GoalSlotState slot) in missions.Index())
            MissionsParent.AddChild(new MissionListItem(hasDivider: i > 0) { SlotState = slot });
        // A missing setting gives an empty list of brackets.
        foreach (TournamentEventRewardSetting bracket in tournament.TournamentSetting?.Rewards ?? [])
            RewardsParent.AddChild(new RankRewardListItem(bracket, isOwn: bracket.Holds(tournament.PlayerRank)));
    }

    protected override Widget Build() => new Window(WindowFrame.Full, "tournament-goals-and-rewards")
    {
        Children =
        [
            new Panel(Panel.InsetViolet).Holding(new Row { Gap = 8 }.Holding(
                RankText.Wide(140), new Icon(TournamentLook.Crown, 28), ScoreText.Flexible(), TournamentLook.Clock())),
            new ScrollList(new Column
            {
                Gap = 14,
                Padding = new Edges(0, 2, 0, 4),
                Children =
                [
                    Heading("tournament-how-to-score"),
                    MissionsParent,
                    new UILocSheet("tournament-not-at-events", StandingStyle) { Wrap = true },
                    Heading("tournament-rewards"),
                    RewardsParent,
                ],
            }),
        ],
    };

    private static string Standing(string key, string figure) =>
        $"{LocalizationController.Format(key)} <b><size=20><color=#ffffff>{figure}</color></size></b>";

    private static Row Heading(string key) => new Row { Justify = Alignment.Center }.Holding(new Section(key));
}
