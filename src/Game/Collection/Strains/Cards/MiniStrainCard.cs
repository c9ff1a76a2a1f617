/*
 * Builds the small card's parts once and hands them to a StrainInfoComponent, which fills them on
 * Show or Refresh. The level and the lock layer are its unlocked and locked areas, so a refresh
 * shows one and hides the other. Question marks then stand exactly where the level was.
 */
namespace Greenstack.Game;

/// <summary>The small card of rows and summaries, 60 x 74: the plant and its level.</summary>
public sealed class MiniStrainCard : Widget
{
    private static readonly TextStyle PlateStyle = new() { Size = 11.5f };

    public MiniStrainCard(float zoom = 1)
    {
        Zoom = zoom;
        this.Sized(60, 74);
        var frame = new CardFrame();
        var plant = new PlantPicture(0.58f);
        var level = new UILabel(PlateStyle);
        Widget locked = new Widget().Stretch().Holding(
            new UILocSheet("label-questionMarks", TextStyles.Outlined(11.5f, Palette.Ink)).CenterAt(30, 62.5f),
            new Icon("ui/badge-lock", 21).CenterAt(56, 7));
        this.Holding(frame.Stretch(), plant.CenterAt(30, 49), level.CenterAt(30, 62.5f), locked);

        // No name or seed label is set here. StrainRow adds its own to this component, which skips
        // parts left null.
        Info = Add(new StrainInfoComponent
        {
            BgFrame = frame,
            Frames = RarityFrames.LookupMini,
            LockedFrame = SpriteCatalog.Current.Get("cards/mini-locked"),
            IconImage = plant,
            LevelLabel = level,
            LevelTextID = "label-strain-level",
            UnlockedAreaRoot = level,
            LockedAreaRoot = locked,
        });
    }

    public StrainInfoComponent Info { get; }
}
