/*
 * Presents one tournament, chosen by ShowTournamentJoin, and follows it from upcoming to running
 * to ended. ShowTournamentJoin stores it in _currentTournament before it calls Show, and the
 * countdowns, OnUpdate and TournamentStart all read that field. OnUpdate swaps the countdown to
 * the start for the start button when the tournament goes live, and clears the field and hides the
 * popup when it is over. The start button leads on to PopupTournament.
 */
namespace Greenstack.Game;

/// <summary>Presents the tournament that is running, or the next one.</summary>
public sealed class PopupTournamentAnnounce : BasePopup
{
    private const string Running = "Active";
    private const string Upcoming = "Upcoming";

    /// <summary>
    /// In the order of the places: BuildWinner reads index place - 1, so place 1 gets "manager-06".
    /// </summary>
    private static readonly string[] Winners = ["manager-06", "manager-05", "manager-11"];

    private readonly Window window = new(WindowFrame.Gold) { Width = 496, Gap = 10 };
    /// <summary>
    /// Starts on Running, and BuildUpcoming accordingly builds its panel inactive.
    /// </summary>
    private readonly TransformToggle ActiveUpcomingToggle = new(Running);
    private TournamentEventSetting? _currentTournament;

    public void ShowTournamentJoin()
    {
        _currentTournament = TournamentEventManager.Instance.LiveOrUpcomingTournament;
        // With no live or upcoming tournament, Show isn't called.
        if (_currentTournament is null)
            return;
        window.Title.text = _currentTournament.Title;
        ActiveUpcomingToggle.Show(_currentTournament.IsLive ? Running : Upcoming);
        Show();
    }

    public void TournamentStart()
    {
        // OnUpdate clears the field at the end of the tournament, so a press that comes later gets
        // a message, and no leaderboard opens.
        if (_currentTournament is null)
        {
            OverlayMessageManager.Say("tournament-not-active");
            return;
        }

        Hide();
        popupController.Create<PopupTournament>();
    }

    protected override Widget Build()
    {
        var podium = new Podium(BuildWinner) { Zoom = 0.84f };
        var stage = new Stage(Stage.Day, raysSize: 620) { Height = 322 };
        stage.AddChild(new Widget { Clips = true }.Stretch(2).Holding(podium.Pin(Anchor.Bottom)));
        return window.Holding(
            stage,
            new UILocSheet("tournament-announce-title", TextStyles.Heading with { Size = 21 })
            {
                Padding = new Edges(0, 6, 0, 0),
            },
            new UILocSheet("tournament-announce-text") { Wrap = true },
            new UILocSheet("tournament-not-at-events", TextStyles.Small) { Wrap = true },
            new Widget { Height = 36, Clips = true, ClipMargin = new Edges(12, 0) }
                .Holding(TournamentLook.SimulationBand().Pin(Anchor.Center)),
            new Column().With(ActiveUpcomingToggle).Holding(BuildRunning(), BuildUpcoming()));
    }

    protected override void OnUpdate()
    {
        if (!IsVisible || _currentTournament is not { } tournament)
            return;
        // Tested before IsLive, because a tournament that is over and no longer live would
        // otherwise be presented as upcoming.
        if (tournament.HasEnded)
        {
            _currentTournament = null;
            Hide();
        }
        else
        {
            ActiveUpcomingToggle.Show(tournament.IsLive ? Running : Upcoming);
        }
    }

    private static Widget BuildWinner(int place)
    {
        var person = new Puppet(Winners[place - 1]) { FacesLeft = place == 3 };
        person.Play(place == 1 ? "celebrate" : "wave");
        var number = new Label($"{place}", TextStyles.Outlined(36, Palette.VioletOutline));
        // Here y is 0 at the step's upper edge and grows downwards. On a step 60 high the number
        // would be centred at 38, which is 8 below the step's middle.
        var step = new Widget().Holding(
            number.CenterAt(0, (Podium.Steps[place - 1].Height / 2) + 8),
            new Widget { Zoom = 1.2f }.CenterAt(0, 2).With(person));
        if (place > 1)
            return step;

        var crown = new Icon(TournamentLook.Crown, 76);
        // Moves the crown up and down by 4, with a full swing for every 2 units of RealNow: the
        // offset is 4 at 0.5, 0 at 1 and -4 at 1.5.
        crown.OnRefresh = () => crown.Offset = new Vector2(0, 4 * (float)Math.Sin(FrameTime.RealNow * Math.PI));
        return step.Holding(crown.CenterAt(0, -222));
    }

    private Column BuildRunning()
    {
        // The lambda reads the field each time it is asked, so the label follows whichever
        // tournament ShowTournamentJoin has set, and gets 0 once the field is cleared.
        var timeLabel =
            new CountdownLabel(() => _currentTournament?.TimeRemaining ?? 0) { TextID = "tournament-ends-in", ReadableParts = 4 };
        return new Column { Gap = 12, Align = Alignment.Center }.Named(Running).Holding(
            new Pill(timeLabel, look: Pill.Timer) { MinWidth = 210 },
            new TextButton(Tone.Green, "tournament-start", TournamentStart) { TextSize = 24 }.Sized(290, 62));
    }

    private Panel BuildUpcoming()
    {
        var upcomingTimeLabel =
            new CountdownLabel(() => _currentTournament?.TimeUntilStart ?? 0, TextStyles.Heading) { ReadableParts = 4 };
        return new Panel(Panel.Inset) { Active = false }.Named(Upcoming).Holding(
            new Row { Gap = 10, Justify = Alignment.Center }.Holding(
                new Icon("icons/timer", 38), new UILocSheet("tournament-starts-in", TextStyles.Name), upcomingTimeLabel));
    }
}
