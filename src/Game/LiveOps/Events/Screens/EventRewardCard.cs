/*
 * Lays out a goal as a fixed 104 by 140 card whose content is built once, when the inherited Init
 * has stored the goal and calls Build with its first reward.
 */
namespace Greenstack.Game;

/// <summary>A goal's reward as an upright card, for the row on an event's invitation.</summary>
public sealed class EventRewardCard : EventGoalItem
{
    public EventRewardCard() => this.Sized(104, 140);

    protected override void Build(EventRewardDrop? drop)
    {
        StrainSetting? strain = RewardSetting.AwardedStrain;
        UILabel title = Words(drop?.ShortLabel, TextStyles.OnPaper(14, FontWeight.Bold), TextAlign.Center);
        title.Wrap = true;
        // A goal that gives a strain gets a stage coloured by rarity, and its number moves from
        // the middle, 52, to 44 to make room for the info icon at 91.
        this.Holding(
            strain is null ? new Panel(Panel.Tile).Stretch() : new Stage(Stage.Of(strain.Rarity), raysSize: 220).Stretch(),
            NumberLabel(strain is null ? Palette.QuietText : Palette.Text).CenterAt(strain is null ? 52 : 44, 16),
            new Image(drop?.IconLarge).Sized(62).CenterAt(52, 58),
            Trophy(30).CenterAt(85, 76),
            title.At(5, 90, 94, 44),
            new Icon("ui/btn-info", 24) { Active = strain is not null }.CenterAt(91, 13));
    }
}
