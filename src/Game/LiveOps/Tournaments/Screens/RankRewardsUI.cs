/*
 * Shows the drops of a bracket or, in their place, a sentence that says why there are none. The
 * constructor puts four contents into the same area, each named after one of the ID constants.
 * AssignRewardSetting then has StateToggle show one of them and sets the title, the ranks and the
 * drops to match; it can be called again whenever the rank or score changes.
 */
namespace Greenstack.Game;

/// <summary>A tile with the reward of one bracket: the player's, or the next better one.</summary>
public sealed class RankRewardsUI : Image
{
    public const string ShowRewardsToggleId = "Rewards Display";
    public const string NoScoreToggleId = "No Score Description";
    public const string AtMaxToggleId = "Max Rank Description";
    private const string NoBracketToggleId = "No Bracket Description";

    private readonly UILocSheet PanelTitle;
    private readonly UILabel RankDetails;
    /// <summary>
    /// Fill hands out one drop per item, so a fifth drop isn't shown.
    /// </summary>
    private readonly RewardItemDetails[] items = [new(48), new(48), new(48), new(48)];
    private readonly TransformToggle StateToggle = new();

    public RankRewardsUI(string titleKey, bool isOwn)
        : base(isOwn ? Panel.TileGold : Panel.Tile)
    {
        Color ink = isOwn ? TournamentLook.OwnText : Palette.Text;
        PanelTitle = new UILocSheet(titleKey, TextStyles.Figure with { Size = 15, Color = ink }) { Align = TextAlign.Left };
        RankDetails = new UILabel(
            TextStyles.Small with { Size = 13, Weight = FontWeight.SemiBold, Color = isOwn ? ink : Palette.QuietText });
        var states = new Widget().Stretch(new Edges(8, 34, 8, 10)).With(StateToggle).Holding(
            new Row { Gap = 10, Justify = Alignment.Center }.Holding(items).Stretch().Named(ShowRewardsToggleId),
            Sentence("tournament-no-score", NoScoreToggleId),
            Sentence("tournament-no-reward", NoBracketToggleId),
            Sentence("tournament-at-top", AtMaxToggleId).Stretch(new Edges(0, 26, 0, 0))
                .Holding(new Icon("icons/crown", 54).Pin(Anchor.Top, 0, -24, Anchor.Center)));
        this.Sized(248, 122).Holding(new Row { Gap = 6 }.Holding(PanelTitle.Flexible(), RankDetails).At(13, 8, 222, 22), states);

        UILocSheet Sentence(string key, string name) =>
            new UILocSheet(key, TextStyles.Body with { Color = ink }) { Wrap = true, Padding = new Edges(24, 0) }
                .Stretch().Named(name);
    }

    public enum RewardUIState
    {
        Available,
        NoPoints,
        AtMax,
    }

    public void AssignRewardSetting(TournamentEventRewardSetting? row, RewardUIState state)
    {
        // The state goes before the bracket: AtMax and NoPoints show their sentence even if a row
        // is given. Under Available, a null row leads to the sentence about no reward.
        StateToggle.Show(state switch
        {
            RewardUIState.AtMax => AtMaxToggleId,
            RewardUIState.NoPoints => NoScoreToggleId,
            _ => row is null ? NoBracketToggleId : ShowRewardsToggleId,
        });
        // Set before RankDetails, which reads it on the next line. At the top rank both are
        // hidden; without points the title stays, and so do the ranks if there is a row.
        PanelTitle.Active = state != RewardUIState.AtMax;
        RankDetails.Active = PanelTitle.Active && row is not null;
        RankDetails.text = $"{LocalizationController.Format("popup-rank")} {row?.RanksText}";
        // A null row hides all four items.
        RewardItemDetails.Fill(items, row);
    }
}
