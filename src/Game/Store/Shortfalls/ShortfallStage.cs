/*
 * Stages what the player lacks, either as an icon of goods or as a card, with the missing amount
 * beside it. ShowGoods and ShowCard each fill their own picture, then meet in Dress, which shows
 * one and hides the other. The amount isn't passed to them: the figure reads it through the
 * constructor's delegate.
 */
namespace Greenstack.Game;

/// <summary>The picture of <see cref="PopupLazyPurchase"/>: what is missing, and how much of it.</summary>
public sealed class ShortfallStage : Widget
{
    private const float FigureSize = 42;
    private const float CardZoom = 1.45f;

    private readonly Stage stage = new();
    private readonly Icon goods = new(null, 104);
    private readonly Widget card = new Widget().Sized(96, 120);
    private readonly NumberLabel figure;

    /// <param name="missing">For 0, no amount is shown.</param>
    public ShortfallStage(Func<double> missing)
    {
        Height = 148;
        figure = new NumberLabel(missing, amount => card.Active ? $"x{amount}" : amount.ToFigure());
        var line = new Row { Gap = 14, Justify = Alignment.Center, Padding = new Edges(12, 0) };
        AddChild(stage.Holding(line.Holding(goods, card, figure.ShownWhen(() => missing() > 0))));
    }

    public void ShowGoods(Sprite? picture, string look, Tone tone)
    {
        goods.Sprite = picture;
        Dress(look, tone, isCard: false);
    }

    public void ShowCard(CardForSale face, RarityLevels rarity)
    {
        face.Zoom = CardZoom;
        // Removes the card of the last showing, or the faces would pile up.
        card.DestroyChildrenImmediate();
        card.AddChild(face.Pin(Anchor.Center, 0, 3));
        Dress(Stage.Of(rarity), Tone.Violet, isCard: true);
    }

    private void Dress(string look, Tone tone, bool isCard)
    {
        stage.SetSprite(look);
        card.Active = isCard;
        goods.Active = !isCard;
        figure.Style = TextStyles.Outlined(FigureSize, tone.Deep, 7) with { Drop = 2 };
        // The figure's form depends on card.Active, which has just been set: 5 missing cards read
        // x5, other amounts go through ToFigure.
        figure.Reformat();
    }
}
