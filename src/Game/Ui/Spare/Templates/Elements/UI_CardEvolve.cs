/*
 * Shows two cards side by side with a plus sign between them. The second place holds both a card
 * and a question mark panel, and exactly one of them is active after construction and after each
 * call here that switches them. Both cards are filled through the same helper.
 */
namespace Greenstack.Game;

/// <summary>Two cards to combine; an empty slot stands for the second until one is chosen.</summary>
public sealed class UI_CardEvolve : UI_Component
{
    public UI_CardEvolve()
    {
        FirstCard.setImage(SpriteCatalog.Current.Get("icons/cards-strain"));
        Widget second = new Widget().Holding(SecondCard, ChosePrintSpace);
        AddChild(new Row { Gap = 10, Justify = Alignment.Center })
            .Holding(FirstCard.Sized(140, 190), new Icon("ui/sym-plus", 32), second.Sized(140, 190));
    }

    public UI_Card FirstCard { get; } = new();

    public UI_Card SecondCard { get; } = new() { Active = false };

    public UILabel FirstCardTitle => FirstCard.Title;

    public UILabel SecondCardTitle => SecondCard.Title;

    public Widget ChosePrintSpace { get; } = new Panel(Panel.Inset).Holding(new Icon("icons/question", 56));

    public void setFirstCardData(cardExtendedArgs args) => Fill(FirstCard, args);

    public void setSecondCardData(cardExtendedArgs args)
    {
        // Filled before it is shown, so the card does not appear with its previous contents.
        Fill(SecondCard, args);
        SecondCard.Active = true;
        ChosePrintSpace.Active = false;
    }

    /// <summary>
    /// Only switches the two; the card keeps its data until the next setSecondCardData.
    /// </summary>
    public void disableSecondCard()
    {
        SecondCard.Active = false;
        ChosePrintSpace.Active = true;
    }

    private static void Fill(UI_Card card, cardExtendedArgs args)
    {
        card.setImage(args.imageToReplace);
        card.setTitle(args.title);
        card.setSubtitle(args.ProductionValue);
        // Having 3 of 10 reads "3 / 10", in the card's descriptive text.
        card.setText($"{args.amountGotten} / {args.amountNeeded}");
    }
}
