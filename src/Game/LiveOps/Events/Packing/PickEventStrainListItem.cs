/*
 * Draws one row of the packing list and offers its strain to the screen when clicked. The
 * constructor lays the row out once, and Show fills it with a strain on each refresh of the list.
 * A click hands over the row itself, from which the screen reads the strain, the seeds left and
 * the place where the card's flight starts.
 */
namespace Greenstack.Game;

/// <summary>A strain that can be packed. The whole row is a button.</summary>
public sealed class PickEventStrainListItem : GameButton
{
    private readonly PopupEventStrainSelect screen;
    private readonly UILabel ProfitLabel = new(TextStyles.Gain with { Size = 17 }) { Align = TextAlign.Left };
    private readonly UILocSheet CardSeedCount = new(null, TextStyles.Small) { Align = TextAlign.Left };

    public PickEventStrainListItem(PopupEventStrainSelect screen)
    {
        this.screen = screen;
        Height = 90;
        // ChooseCard plays its own sound, and only when seeds were really packed.
        ClickSound = null;
        PressedZoom = 0.98f;
        Clicked += () => screen.ChooseCard(this);
        Card.Info.NameLabel = new UILabel(TextStyles.Name with { Weight = FontWeight.Bold }) { Align = TextAlign.Left };
        Card.Info.BudImage = new Icon(null, 20);
        this.Holding(
            new Image(Panel.Row).Stretch(),
            Card.CenterAt(42, 44),
            Card.Info.NameLabel.At(90, 22, Anchor.Left).Wide(146),
            new Image(Money.CashIcon()).Sized(22).CenterAt(100, 45),
            ProfitLabel.At(114, 45, Anchor.Left).Wide(122),
            Card.Info.BudImage.CenterAt(100, 67),
            CardSeedCount.At(114, 67, Anchor.Left).Wide(122),
            new Image("ui/btn-blue").At(242, 17, 54, 52).Holding(new Icon("ui/sym-plus", 30).Pin(Anchor.Center, 0, -3)));
    }

    public MiniStrainCard Card { get; } = new();

    public StrainSetting EventStrainSetting { get; private set; } = new();

    /// <summary>The seeds that aren't packed yet.</summary>
    public int CurrentSeedCount => screen.Bag.LeftOf(EventStrainSetting);

    public void Show(StrainSetting strain)
    {
        // Has to be set before the seed label is filled, because CurrentSeedCount looks up the bag
        // by this strain.
        EventStrainSetting = strain;
        Name = strain.Key;
        StrainState owned = SeedBag.Owned(strain);
        Interactable = owned.IsUnlocked;
        Card.Info.Show(strain);
        ProfitLabel.text = owned.IsUnlocked ? StrainFigures.Rate(owned.BaseProductionPPS) : "";
        // Exactly one seed has its own text; zero uses the plural one.
        CardSeedCount.SetText(CurrentSeedCount == 1 ? "label-seed-count-one" : "label-seed-count", CurrentSeedCount);
    }
}
