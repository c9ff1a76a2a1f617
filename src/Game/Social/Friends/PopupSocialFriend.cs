/*
 * Builds one friend's row from a FriendState, with the avatar, names, highest location, two tally
 * pills and the profit boost. The constructor does all the work and keeps no widget, so later
 * changes to the friend don't reach the row. The boost comes from the game's default settings, not
 * from the friend, so it reads the same on each row.
 */
namespace Greenstack.Game;

/// <summary>One friend in the list.</summary>
public sealed class PopupSocialFriend : Panel
{
    public PopupSocialFriend(FriendState friend)
    {
        Friend = friend;
        Height = 90;
        var avatar = new Avatar();
        avatar.Show(friend.Avatar, friend.PlayerId);
        StrainStateSummary strains = friend.StrainSummary ?? new();
        // The order must be that of the rarity keys in TallyPill, which pairs counts and keys by
        // index. A friend without a summary gets the counts of a fresh StrainStateSummary.
        int[] strainCounts =
        [
            strains.CommonsUnlockedCount, strains.RaresUnlockedCount,
            strains.EpicsUnlockedCount, strains.LegendariesUnlockedCount,
        ];
        TrophyStateSummary trophies = friend.TrophySummary ?? new();
        int[] trophyCounts = [trophies.BronzeCount, trophies.SilverCount, trophies.GoldCount, trophies.DiamondCount];
        var boost = new UILocSheet(null, TextStyles.Gain with { Size = 15 });
        boost.SetText("label-profit-wData", GameSettingsManager.Instance.Defaults.FriendProfitBoost);

        this.Holding(
            avatar.CenterAt(44, 45),
            new Label(friend.ShownName, TextStyles.Name) { Align = TextAlign.Left }.Wide(230).At(88, 20, Anchor.Left),
            new PlaceLabel(TextStyles.Name with { Size = 14 }).Showing(friend.HighestLocation).Wide(230).At(88, 44, Anchor.Left),
            new Label(OutsideText.Name(friend.PlayerId), TextStyles.Footnote).At(88, 68, Anchor.Left),
            TallyPill.ForStrains().Showing(strains.TotalStrainUnlocked, strainCounts).At(324, 6),
            TallyPill.ForTrophies().Showing(trophies.TotalTrophiesCount, trophyCounts).At(414, 6),
            boost.At(496, 66, Anchor.Right));
    }

    public FriendState Friend { get; }
}
