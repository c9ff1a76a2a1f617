/*
 * Shows one player of the leaderboard, taken from Row. Setting Row changes nothing on screen until
 * Refresh is called. Line and OnStep are the two ways to make a view: they share the labels,
 * avatar and crown from the private constructor and differ in layout. Line also sets Background,
 * and Refresh tells the two kinds apart by it.
 */
namespace Greenstack.Game;

/// <summary>
/// One player on the leaderboard, as a line in the list or on a step of the podium. It is hidden while it has no row.
/// </summary>
public sealed class TournamentLeaderboardRowUI : Widget
{
    private readonly UILabel RankLabel;
    private readonly UILabel NameLabel;
    private readonly UILabel ScoreLabel;
    private readonly Avatar AvatarImage;
    private readonly Icon crown = new(TournamentLook.Crown, 28);
    /// <summary>
    /// A child of the crown that Refresh activates in the player's own row and switches off in the
    /// others, so that points don't land on a rival's crown.
    /// </summary>
    private readonly Widget crownsLanding = new Widget().Stretch().With(new TournamentPointDooberTarget());
    /// <summary>
    /// Null for a view on the podium, which has no background of its own.
    /// </summary>
    private Image? Background;

    private TournamentLeaderboardRowUI(TextStyle words, float avatarSize)
    {
        RankLabel = new UILabel(words);
        NameLabel = new UILabel(words);
        ScoreLabel = new UILabel(words);
        AvatarImage = new Avatar(avatarSize);
        crown.AddChild(crownsLanding);
    }

    public TournamentLeaderboardRow? Row { get; set; }

    public bool IsCurrentPlayer => Row?.PlayerId == LiveState.Required.PlayerID;

    public static TournamentLeaderboardRowUI Line()
    {
        var view = new TournamentLeaderboardRowUI(TournamentLook.RowStyle, avatarSize: 42) { Background = new Image(Panel.Row) };
        view.NameLabel.Align = TextAlign.Left;
        view.ScoreLabel.Align = TextAlign.Right;
        return view.Sized(510, 50).Holding(
            view.Background.Stretch(),
            view.RankLabel.Wide(46).CenterAt(31, 23),
            view.AvatarImage.At(62, 3),
            view.NameLabel.Wide(240).At(115, 23, Anchor.Left),
            view.ScoreLabel.Wide(100).At(462, 23, Anchor.Right),
            view.crown.CenterAt(483, 23));
    }

    /// <summary>Its origin is the middle of the step's upper edge.</summary>
    /// <param name="place">1 to 3.</param>
    public static TournamentLeaderboardRowUI OnStep(int place, float stepHeight)
    {
        float size = place == 1 ? 92 : 74;
        // The words are placed around a point 8 below the middle of the step. On a step 60 high
        // this is 38, so the rank is centred at 36, the name at 25 and the score at 48.
        float middle = (stepHeight / 2) + 8;
        var view = new TournamentLeaderboardRowUI(TextStyles.Outlined(15.5f, Palette.VioletOutline), size);
        view.RankLabel.fontSize = 24;
        view.ScoreLabel.color = Palette.Hex(0xffe27a);
        if (place == 1)
        {
            // The winner's frame has leaves that reach beyond the plain frame.
            view.AvatarImage.Color = Color.Transparent;
            // With a size of 92 this frame is about 103 wide and centred at -49, while the avatar
            // reaches from -97 to -5.
            view.AddChild(new Image("cards/sub-legendary").Wide(size * 1.12f).CenterAt(0, -(size / 2) - 3));
        }

        return view.Holding(
            view.AvatarImage.At(-size / 2, -size - 5),
            new Icon($"icons/medal-{place}", 38).CenterAt((size / 2) + 6, -19),
            view.RankLabel.CenterAt(-58, middle - 2),
            view.NameLabel.Wide(112).CenterAt(12, middle - 13),
            new Row { Gap = 4 }.Holding(view.crown.Sized(22), view.ScoreLabel).CenterAt(12, middle + 10));
    }

    public void Refresh()
    {
        // Views are reused, so this also brings back one that was hidden for lack of a row.
        Active = Row is not null;
        if (Row is not { } row)
            return;

        // The backend may not know a new name or avatar yet.
        GameState player = LiveState.Required;
        bool isOwn = IsCurrentPlayer;
        RankLabel.text = $"{row.Rank}";
        // For the player's own row the live name comes first, and the backend's nickname fills in
        // while PlayerName is null.
        NameLabel.text = OutsideText.Name(isOwn ? player.PlayerName ?? row.Nickname : row.Nickname);
        ScoreLabel.text = $"{row.Score}";
        AvatarImage.Show(isOwn ? player.PlayerAvatar ?? row.Avatar : row.Avatar, row.PlayerId);
        crownsLanding.Active = isOwn;
        // A podium view is done after its name is coloured. The frame, background and other label
        // colours below belong to lines, and Background would be null here.
        if (Background is null)
        {
            NameLabel.color = isOwn ? Palette.Gold : Color.White;
            return;
        }

        AvatarImage.SetSprite(isOwn ? TournamentLook.OwnFrame : "cards/sub-common");
        Background.SetSprite(isOwn ? Panel.RowSelected : Panel.Row);
        foreach (UILabel label in (ReadOnlySpan<UILabel>)[RankLabel, NameLabel, ScoreLabel])
            label.color = isOwn ? TournamentLook.OwnText : Palette.Text;
    }
}
