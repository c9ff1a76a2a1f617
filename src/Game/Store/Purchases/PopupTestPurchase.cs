/*
 * Shows a product's picture, name and price, and passes the player's choice to a callback as true
 * or false. Opener creates the popup and calls Ask, which fills the widgets and stores the
 * callback; Buy then answers true, or OnHide answers false. Both fetch the callback through
 * TakeAnswer, which clears it, so one call of Ask gets at most one answer.
 */
namespace Greenstack.Game;

/// <summary>The purchase sheet of the test store. If it closes in any other way, the answer is "cancel".</summary>
public sealed class PopupTestPurchase : BasePopup
{
    private readonly Icon picture = new(null, 116);
    private readonly UILabel productName = new(TextStyles.Heading with { Size = 21 }) { Align = TextAlign.Left, Wrap = true };
    private readonly UILabel productId = new(TextStyles.Footnote with { Size = 14 }) { Align = TextAlign.Left };
    private readonly UILabel price = new(TextStyles.Heading with { Size = 27 });
    private Action<bool>? answer;

    public PopupTestPurchase()
    {
        Entrance = PopupEntrance.SlideUp;
        TapAnywhereToHide = false;
    }

    public void Ask(StoreProduct product, Action<bool> onAnswer)
    {
        answer = onAnswer;
        (Sprite? sprite, productName.text) = Describe(product.Definition.Id);
        // Describe has no picture for an id without a setting, so the bag stands in and the id
        // itself serves as the name.
        picture.Sprite = sprite ?? AssetManager.FindSprite("goods/shopping-bag");
        productId.text = product.Definition.Id;
        price.text = $"${product.LocalizedPrice:n2}";

        // The sale may end while the sheet is open, and half of the gems would go with it.
        StoreGemOfferSetting? pack = GameSettingsManager.FindGemOffer(product.Definition.Id);
        // Keeps the amount as shown, while the condition below reads GemsNow afresh. With 200 on
        // the sheet and 100 after the sale, the two differ and the condition fails. For a product
        // that is no gem pack both sides are null, so it holds.
        int? gems = pack?.GemsNow;
        HoldsWhile = () => pack?.GemsNow == gems;
    }

    /// <summary>
    /// Answers for the cancel button too, which only closes the sheet. After Buy the callback is
    /// already taken, so nothing is sent.
    /// </summary>
    public override void OnHide() => TakeAnswer()?.Invoke(false);

    protected override Widget Build()
    {
        Column words = new Column { Gap = 2, Justify = Alignment.Center }.Holding(productName, productId);
        var sheet = new Column
        {
            Gap = 12,
            Padding = new Edges(30, 48, 30, 58),
            CatchesPointer = true,
            Children =
            [
                new ColorFill(Palette.Paper).Stretch(),
                new Image("ui/stripes").Pin(Anchor.Top, 0, -2),
                new Image("ui/stripes").Pin(Anchor.Bottom, 0, 4),
                new UILocSheet("test-store-title", TextStyles.Title with { Size = 36, Outline = 7 }),
                new UILocSheet("test-store-no-money", TextStyles.Figure),
                new Panel().Tall(134).Holding(new Row { Gap = 14 }.Holding(picture, words.Flexible(), price)),
                new UILocSheet("test-store-as-if", TextStyles.Footnote with { Size = 14.5f }) { Padding = new Edges(0, 4) },
                new Row { Gap = 12 }.Holding(
                    new TextButton(Tone.Violet, "test-store-cancel") { ClickSound = null }.Sized(176, 60)
                        .With(new HidePopupButton()),
                    new TextButton(Tone.Green, "test-store-buy", Buy) { TextSize = 25, Pays = true }.Tall(60).Flexible()),
            ],
        };
        return sheet.Wide(Screen.Width).Pin(Anchor.Bottom);
    }

    /// <summary>
    /// The class of the setting decides the wording. A gem pack is named by GemsNow, the same
    /// figure that Ask watches.
    /// </summary>
    private static (Sprite? Picture, string Name) Describe(string id) => GameSettingsManager.FindIAPSetting(id) switch
    {
        StoreGemOfferSetting pack => (pack.IconSprite, LocalizationController.Format("store-gem-count", pack.GemsNow)),
        StorePackageSetting package => (package.ChestIconSprite, LocalizationController.Format("store-special-deal")),
        PermanentOfferSetting offer => (offer.IconSprite, offer.OfferLabel()),
        EventOfferSetting offer => (offer.IconSprite, LocalizationController.Format("test-store-event-offer")),
        _ => (null, id),
    };

    private Action<bool>? TakeAnswer()
    {
        Action<bool>? taken = answer;
        answer = null;
        return taken;
    }

    private void Buy()
    {
        // Taken before hiding, since OnHide would otherwise find the callback and answer false to
        // a purchase that the player accepted.
        Action<bool>? taken = TakeAnswer();
        Hide();
        taken?.Invoke(true);
    }

    /// <summary>The part of this screen that the test store knows.</summary>
    public sealed class Opener : IPurchaseSheet
    {
        public void Ask(StoreProduct product, Action<bool> answer)
        {
            // Without a popup controller no sheet can open, so the answer is false at once and the
            // caller isn't left waiting.
            if (PopupController is { } popups)
                popups.Create<PopupTestPurchase>().Ask(product, answer);
            else
                answer(false);
        }
    }
}
