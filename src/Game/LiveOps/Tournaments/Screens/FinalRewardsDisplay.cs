/*
 * Shows the rewards of a final rank, or a line saying that there are none, by switching between
 * two named children.
 */
namespace Greenstack.Game;

/// <summary>What the player has won with their final rank.</summary>
public sealed class FinalRewardsDisplay : Image
{
    /// <summary>
    /// These names tie the children built in the constructor to the calls of Show, so both sides
    /// must use the same constants.
    /// </summary>
    private const string HasRewards = "Has Rewards";
    private const string NoRewards = "No Rewards";

    private static readonly TextStyle Words = TextStyles.Figure with { Size = 20, Color = TournamentLook.OwnText };

    /// <summary>
    /// Four fixed places that SetRewardData fills again for each row of settings.
    /// </summary>
    private readonly RewardItemDetails[] items = [new(60), new(60), new(60), new(60)];
    private readonly TransformToggle HasRewardsToggle = new();

    public FinalRewardsDisplay()
        : base(Panel.TileGold)
    {
        var title = new UILocSheet("tournament-your-reward", Words) { Wrap = true, Align = TextAlign.Left };
        this.Sized(510, 122).With(HasRewardsToggle).Holding(
            new Row { Gap = 20, Padding = new Edges(20, 0, 28, 4) }
                .Holding([title.Flexible(), .. items]).Stretch().Named(HasRewards),
            new UILocSheet("tournament-no-reward", Words).Stretch().Named(NoRewards));
    }

    public void SetRewardData(TournamentEventRewardSetting? row)
    {
        // A missing row and a row with an empty reward list both lead to the text without rewards.
        HasRewardsToggle.Show(row is { Rewards.Length: > 0 } ? HasRewards : NoRewards);
        RewardItemDetails.Fill(items, row);
    }
}
