/*
 * Builds the whole row in its constructor: the ranks at the left, then a RewardDisplay for each
 * drop in the bracket's own order. isOwn changes the background and the text colour, not the
 * layout.
 */
namespace Greenstack.Game;

/// <summary>One bracket of ranks with up to four of its drops. The player's own bracket is golden.</summary>
public sealed class RankRewardListItem : Image
{
    private const int MostDrops = 4;

    public RankRewardListItem(TournamentEventRewardSetting bracket, bool isOwn)
        : base(isOwn ? Panel.RowSelected : Panel.Row)
    {
        Height = 58;
        RewardSetting = bracket;
        TextStyle style = TournamentLook.RowStyle with { Size = 16, Color = isOwn ? TournamentLook.OwnText : Palette.Text };
        string rank = LocalizationController.Format(
            "label-with-value", LocalizationController.Format("popup-rank"), bracket.RanksText);
        var rankText = new Label(rank, style) { Align = TextAlign.Left };
        AddChild(rankText.Wide(146).At(16, 27, Anchor.Left));
        // The drops start at 168 and are 86 apart, so four of them sit at 168, 254, 340 and 426.
        foreach ((int i, EventRewardDrop drop) in bracket.Rewards.Take(MostDrops).Index())
            AddChild(new RewardDisplay(drop, style).At(168 + (i * 86), 27, Anchor.Left));
    }

    public TournamentEventRewardSetting RewardSetting { get; }
}
