namespace Greenstack.Game;

/// <summary>A large picture of a strain's plant, on the stage of its rarity, with its level in the corner.</summary>
public sealed class StrainStage : Widget
{
    /// <param name="foot">Where the pot stands, from the upper left corner.</param>
    public StrainStage(Vector2 foot, float plantZoom)
    {
        var stage = new Stage(raysSize: 620);
        stage.Rays.CenterAt(foot.X, foot.Y - (30 * plantZoom));
        var plant = new PlantPicture(plantZoom);
        var plate = new LevelPlate(1.3f);
        var padlock = new Icon("ui/badge-lock", 42);
        var bonus = new UILabel(TextStyles.Outlined(17, Palette.VioletOutline));
        this.Holding(
            stage.Stretch(),
            plant.CenterAt(foot.X, foot.Y),
            plate.CenterAt(20, 22),
            padlock.CenterAt(20, 22),
            bonus.CenterAt(foot.X, 20));

        Info = Add(new StrainInfoComponent
        {
            BgFrame = stage,
            Frames = static rarity => SpriteCatalog.Current.Find(Stage.Of(rarity)),
            IconImage = plant,
            LevelLabel = plate.Label,
            UnlockedAreaRoot = plate,
            LockedAreaRoot = padlock,
            EventStrainMultiplierLabel = bonus,
        });
    }

    public StrainInfoComponent Info { get; }
}
