/*
 * Shows one packed strain with its seed count and passes a press of the minus button to the
 * screen. The card keeps no count of its own: the screen changes the bag and refreshes the lists,
 * which calls Show again with the new number.
 */
namespace Greenstack.Game;

/// <summary>A strain in the bag, with its seeds and a button that takes one out.</summary>
public sealed class SelectedStrainCard : Panel
{
    private readonly PopupEventStrainSelect screen;
    private readonly MiniStrainCard card = new();

    public SelectedStrainCard(PopupEventStrainSelect screen)
        : base(RowSelected)
    {
        this.screen = screen;
        Height = 90;
        card.Info.NameLabel = new UILabel(TextStyles.OnPaper(14, FontWeight.Bold));
        // Silent because DeselectCard plays a sound once a seed has really come out.
        var minus = new ColorButton(Tone.Red, DeselectStrain) { Name = "Unpack", ClickSound = null, TouchMargin = 8 };
        this.Holding(
            card.CenterAt(39, 44),
            card.Info.NameLabel.CenterAt(121, 19).Wide(94),
            minus.At(88, 33, 66, 44).Holding(new Icon("ui/sym-minus", 24).Pin(Anchor.Center, 0, -3)));
    }

    public StrainSetting SelectedStrainSetting { get; private set; } = new();

    public int SelectedSeedCount => screen.Bag.CountOf(SelectedStrainSetting);

    public void Show(StrainSetting strain)
    {
        SelectedStrainSetting = strain;
        card.Info.Show(strain);
        // The level label serves as the seed count here, such as x3 for three packed seeds.
        // SelectedSeedCount depends on the strain set above.
        card.Info.LevelLabel?.text = $"x{SelectedSeedCount}";
    }

    public void DeselectStrain() => screen.DeselectCard(SelectedStrainSetting);
}
