namespace Greenstack.Game;

/// <summary>The card of anything that a crate can hold, 120 x 168: its picture, its name and a dark bar for a number.</summary>
public class LootCard : Widget
{
    private const float PlainHeight = 168;
    private const float TallHeight = 216;

    /// <summary>The distance from the card's lower edge to that of its window.</summary>
    private const float Sill = 60;

    private readonly CardFrame frame = new();
    private readonly Icon picture = new(null, 76);
    private readonly PlantPicture plant = new(1.13f);
    private readonly PivotPicture bust = new();
    private readonly Icon meterIcon = new(null, 14);
    private readonly Row meter = new() { Gap = 3, Justify = Alignment.Center };

    public LootCard()
    {
        this.Sized(120, PlainHeight).Holding(
            frame.Stretch(),
            picture.Pin(Anchor.Bottom, 0, -Sill - 47, Anchor.Center),
            plant.Pin(Anchor.Bottom, 0, -Sill - 5),
            new Widget { Clips = true }.Stretch(new Edges(11, 15, 11, Sill + 1)).Holding(bust.Pin(Anchor.Bottom, 0, 1)),
            NameLabel.Pin(Anchor.Bottom, 0, -42, Anchor.Center).Sized(94, 20),
            meter.Pin(Anchor.Bottom, 0, -16.5f, Anchor.Center).Sized(94, 18).Holding(meterIcon, MeterLabel));
    }

    public UILabel NameLabel { get; } = new(TextStyles.OnPaper(14.5f, FontWeight.Bold)) { MinSize = 8 };

    public UILabel MeterLabel { get; } = new(new TextStyle { Size = 12.5f });

    public bool HasMeter { get => meter.Active; set => meter.Active = value; }

    public Sprite? MeterIcon
    {
        get => meterIcon.Sprite;
        set
        {
            meterIcon.Sprite = value;
            meterIcon.Active = value is not null;
        }
    }

    /// <param name="tall">Uses the frame of 120 x 216 that managers have.</param>
    public void Show(CardFace face, bool tall = false)
    {
        Height = tall ? TallHeight : PlainHeight;
        frame.Sprite = RarityFrames.Lookup(face.Rarity, tall);
        plant.Sprite = face.Strain is null ? null : face.Art;
        bust.Sprite = face.Manager is null ? null : face.Art;
        bust.Zoom = tall ? 0.76f : 0.5f;
        picture.Sprite = face.Picture;
        NameLabel.text = face.Name;
        MeterIcon = face.MeterIcon;
        MeterLabel.text = face.Total;
    }
}
