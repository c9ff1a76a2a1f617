/*
 * Draws one stop of a vertical track of cash goals. Build picks a plain panel, or a taller stage
 * if the goal awards a strain, and puts it to the right of the stop's piece of line and its node.
 * The colours of line and panel title are set again from IsCleared on each refresh.
 */
namespace Greenstack.Game;

/// <summary>A stop on an event's track of cash goals: its piece of the line, its sum and its reward.</summary>
public sealed class PopupEventRewardsCashGoalListItem : EventGoalItem
{
    /// <summary>
    /// Each stop but the first starts its line this far above itself, to bridge the space between
    /// rows. A wider space in the list would leave breaks in the line.
    /// </summary>
    public const float RowGap = 10;

    private const float TrackWidth = 44;
    private const float LineX = 18;

    protected override void Build(EventRewardDrop? drop)
    {
        StrainSetting? strain = RewardSetting.AwardedStrain;
        // The node sits at half of this, at 42 or 70, level with the middle of the plate.
        float height = strain is null ? 84 : 140;
        Height = height;

        var line = new ColorFill(Palette.Sunk);
        line.OnRefresh = () => line.Color = IsCleared ? Palette.Green : Palette.Sunk;
        // The first stop's line starts at its node. A plain stop in the middle runs from -10 to
        // 84, so its piece is 94 high.
        float top = SiblingIndex == 0 ? height / 2 : -RowGap;
        // The last stop's line ends at its node. Index and count are read as Build runs, so the
        // siblings must be in place by then.
        float bottom = SiblingIndex == Parent?.Children.Count - 1 ? height / 2 : height;
        Widget plate = strain is null ? BuildReward(drop) : BuildStrain(strain, drop);
        this.Holding(
            line.At(LineX - 4, top, 8, bottom - top),
            new Image("ui/bar-node").CenterAt(LineX, height / 2).ShownWhen(() => !IsCleared),
            new Image("ui/bar-node-done").CenterAt(LineX, height / 2).ShownWhen(() => IsCleared),
            plate.Stretch(new Edges(TrackWidth, 0, 0, 0)));
    }

    /// <summary>"Goal 3", and the coins that it takes.</summary>
    private Row Heading(Color color) => new Row { Gap = 4 }.Holding(
        NumberLabel(color),
        new Widget().Wide(4),
        new Image(EventSetting?.CashSkin?.Currency ?? EventSetting?.CountrySetting?.CashIconSprite).Sized(18),
        Words(RewardSetting.GoalTargetDouble.ToFigure(), TextStyles.OnPaper(14.5f, FontWeight.Bold)));

    private Panel BuildReward(EventRewardDrop? drop)
    {
        UILabel title = Words(drop?.ShortLabel, TextStyles.Figure);
        title.OnRefresh = () => title.color = IsCleared ? ClearedText : Palette.Text;
        return Ground().Holding(
            new Image(drop?.IconLarge).Sized(58).CenterAt(48, 41),
            Heading(Palette.QuietText).At(94, 27, Anchor.Left),
            title.At(94, 52, Anchor.Left).Wide(RewardSetting.AwardsTrophy ? 230 : 290),
            Trophy(52).Pin(Anchor.Right, -16, -1));
    }

    private Stage BuildStrain(StrainSetting strain, EventRewardDrop? drop)
    {
        UILabel title = Words(drop?.ShortLabel, TextStyles.Outlined(22, Palette.Ink));
        title.Wrap = true;
        var rarity = new RarityRibbon();
        rarity.Show(strain.Rarity);
        return new Stage(Stage.Of(strain.Rarity)).Holding(
            new PlantPicture(1.4f) { Sprite = strain.PlantImageSprite }.CenterAt(70, 126),
            Heading(Palette.Text).At(140, 24, Anchor.Left),
            title.At(140, 38, 180, 58),
            rarity.At(140, 112, Anchor.Left),
            new Icon("ui/btn-info", 32).Pin(Anchor.TopRight, -9, 9),
            Trophy(56).Pin(Anchor.Right, -14, 20));
    }
}
