/*
 * Draws one objective as a row: its state at the left, its title above its rewards, and a trophy
 * at the right. Build ignores the drop it is given and makes an icon and label for each entry in
 * RewardSetting.Rewards.
 */
namespace Greenstack.Game;

/// <summary>An event's objective: what to do, everything that it gives, and whether it is done.</summary>
public sealed class PopupEventRewardsListItem : EventGoalItem
{
    public PopupEventRewardsListItem() => Height = 90;

    protected override void Build(EventRewardDrop? drop)
    {
        // Title and rewards both start at 66, so they end at 366 beside a trophy and at 430
        // without one.
        float room = RewardSetting.AwardsTrophy ? 300 : 364;
        UILabel title = Words(RewardSetting.Title, TextStyles.Figure with { Size = 17 });
        title.OnRefresh = () => title.color = IsCleared ? ClearedText : Palette.Text;
        Row drops = new Row { Gap = 12 }.Holding([.. RewardSetting.Rewards.Select(Drop)]);
        AddChild(Ground().Stretch()).Holding(
            new Image("ui/radio-off").Sized(38).CenterAt(35, 44).ShownWhen(() => !IsCleared),
            new Image("ui/bar-node-done").Wide(38).CenterAt(35, 45).ShownWhen(() => IsCleared),
            title.At(66, 27, Anchor.Left).Wide(room),
            drops.At(66, 60, Anchor.Left).Wide(room),
            Trophy(54).Pin(Anchor.Right, -16, -1));
    }

    private static Row Drop(EventRewardDrop drop) => new Row { Gap = 4 }.Holding(
        new Image(drop.IconSprite).Sized(30),
        Words(drop.ShortLabel, TextStyles.OnPaper(14, FontWeight.SemiBold)));
}
