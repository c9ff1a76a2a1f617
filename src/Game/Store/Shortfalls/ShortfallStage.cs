namespace Greenstack.Game;

/// <summary>The picture of <see cref="PopupLazyPurchase"/>: what is missing, and how much of it.</summary>
public sealed class ShortfallStage : Widget
{
    private const float FigureSize = 42;
    private const float CardZoom = 1.45f;

    private readonly Stage stage = new();
    private readonly Icon goods = new(null, 104);
    private readonly CardFrame rarityFrame = new();
    private readonly Icon cardPicture = new(null, 46);
    private readonly UILabel cardCount = new(new TextStyle { Size = 12 });
    private readonly Widget card;
    private readonly NumberLabel figure;

    /// <param name="missing">Nothing is written for 0.</param>
    public ShortfallStage(Func<double> missing)
    {
        Height = 148;
        var face = new Widget { Zoom = CardZoom }.Sized(60, 74).Pin(Anchor.Center, 0, 3);
        face.Holding(rarityFrame.Stretch(), cardPicture.CenterAt(30, 29), cardCount.CenterAt(30, 62.5f));
        card = new Widget().Sized(96, 120).Holding(face);
        figure = new NumberLabel(missing, amount => card.Active ? $"x{amount}" : amount.ToFigure());
        var line = new Row { Gap = 14, Justify = Alignment.Center, Padding = new Edges(12, 0) };
        AddChild(stage.Holding(line.Holding(goods, card, figure.ShownWhen(() => missing() > 0))));
    }

    public void ShowGoods(Sprite? picture, string look, Tone tone)
    {
        goods.Sprite = picture;
        Dress(look, tone, isCard: false);
    }

    public void ShowCard(Sprite? picture, RarityLevels rarity, CollectibleState record)
    {
        cardPicture.Sprite = picture;
        rarityFrame.Sprite = RarityFrames.LookupMini(rarity);
        cardCount.text = $"{record.CardCount}/{record.CardsRequiredForNextLevel}";
        Dress(Stage.Of(rarity), Tone.Violet, isCard: true);
    }

    private void Dress(string look, Tone tone, bool isCard)
    {
        stage.SetSprite(look);
        card.Active = isCard;
        goods.Active = !isCard;
        figure.Style = TextStyles.Outlined(FigureSize, tone.Deep, 7) with { Drop = 2 };
        figure.Reformat();
    }
}
