/*
 * Lays out the large card and gives its parts to a StrainInfoComponent, which does the filling on
 * Show or Refresh. The level plate and progress bar form the unlocked layer, the padlock and
 * rarity ribbon the locked one, and a refresh shows just one of them. Present takes the same path
 * and then writes over the progress bar.
 */
namespace Greenstack.Game;

/// <summary>A strain's card, 120 x 168: the level, the plant, the name and the progress towards the next level.</summary>
public sealed class StrainCard : Widget
{
    public StrainCard(float zoom = 1)
    {
        Zoom = zoom;
        this.Sized(120, 168);
        var frame = new CardFrame();
        var plant = new PlantPicture(1.13f) { GreyAlpha = 0.3f };
        var name = new UILabel(TextStyles.OnPaper(14.5f, FontWeight.Bold)) { MinSize = 11 };
        var plate = new LevelPlate();
        Progress = CardProgress.OnCard();
        Widget unlocked = new Widget().Stretch().Holding(Progress.CenterAt(60, 151.5f), plate.CenterAt(12, 15));
        var rarity = new RarityRibbon { Zoom = 0.8f };
        // The ribbon takes the progress bar's place at 60, 151.5, which is free while the strain
        // is locked.
        Widget locked = new Widget().Stretch().Holding(new Icon("ui/lock", 46).CenterAt(60, 62), rarity.CenterAt(60, 151.5f));
        var shine = new CardShine(260);
        this.Holding(
            shine.Pin(Anchor.Center),
            frame.Stretch(),
            plant.CenterAt(60, 103),
            name.CenterAt(60, 126).Sized(96, 20),
            unlocked,
            locked);

        Info = Add(new StrainInfoComponent
        {
            BgFrame = frame,
            LockedFrame = SpriteCatalog.Current.Get("cards/card-locked"),
            IconImage = plant,
            NameLabel = name,
            LevelLabel = plate.Label,
            RarityText = rarity,
            ProgressBar = Progress,
            UnlockedAreaRoot = unlocked,
            LockedAreaRoot = locked,
            ShineRoot = shine,
        });
    }

    public StrainInfoComponent Info { get; }

    public CardProgress Progress { get; }

    /// <summary>Presents a new strain, with its free seeds in place of the card count.</summary>
    public void Present(StrainSetting strain)
    {
        // Must come first, because for an unlocked strain it fills the progress bar with the card
        // count. A later Refresh would likewise replace the seed text.
        Info.Show(strain);
        int seeds = Info.State?.CurrentSeedsAvailable ?? 0;
        // Only exactly 1 takes the singular text; 0 takes the plural.
        Progress.Show(LocalizationController.Format(seeds == 1 ? "label-seed-count-one" : "label-seed-count", seeds), share: 0);
    }
}
