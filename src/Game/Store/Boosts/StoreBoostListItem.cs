/*
 * Shows one boost as a row or a tile and handles the tap that uses or buys it. CreateRow and
 * CreateTile lay out the same component differently, and Refresh copies the boost and the number
 * held into whichever widgets exist. Both buttons lead to ConfirmBoostOfferClicked: a held boost
 * is used at once, while any other goes through Ask, whose confirmation calls Buy. Success on
 * either path ends in the overlay of the StoreBoostController above the item, if there is one.
 */
namespace Greenstack.Game;

/// <summary>A boost in the store. A tap uses one that the player owns; any other is bought after a confirmation.</summary>
public sealed class StoreBoostListItem : ConsumableBoostInfoComponent
{
    private const string TitleID = "popup-title-confirm-purchase-currency";
    private const string TitleBoostID = "popup-title-confirm-boost";
    private const string CurrencyID = "label-coins";
    private const string ActivateID = "popup-boost-activate";
    private const string ExtendID = "popup-boost-extend";

    private readonly PriceButton buyButton;
    private readonly TextButton useButton;
    private readonly UILocSheet cashTimeLabel = new(null, TextStyles.Small);

    /// <summary>Read when the item is refreshed, which its list does whenever the inventory changes.</summary>
    private int heldCount;

    private StoreBoostListItem()
    {
        // The price is read through a function because the item has no boost yet and may be given
        // another later. Without one it is 0.
        buyButton = new GemButton(() => Boost?.GemCost ?? 0, ConfirmBoostOfferClicked) { TextSize = 19 };
        useButton = new TextButton(Tone.Green, "store-boost-use", ConfirmBoostOfferClicked) { TextSize = 19, Pays = true };
        // Both buttons turn grey when using the boost now would give no time at all. An item
        // without a boost isn't greyed by this.
        buyButton.GreyWhen = useButton.GreyWhen =
            () => Boost is { } boost && ConsumableBoostManager.Instance.SecondsOfUse(boost) <= 0;
        useButton.AddChild(new Badge(() => heldCount));
    }

    /// <summary>The price, or the word that replaces it while the player owns the boost.</summary>
    public Label CostLabel => heldCount > 0 ? useButton.Caption : buyButton.Price;

    /// <summary>For a timed boost.</summary>
    public static SceneObject CreateRow()
    {
        var item = new StoreBoostListItem
        {
            IconImage = new Icon(null, 62),
            MultiplierLabel = new Label("", TextStyles.Figure).Wide(66),
            TitleLabel = new Label("", TextStyles.Name) { Align = TextAlign.Left },
            DurationLabel = new Label("", TextStyles.Name with { Size = 15 }),
        };
        Column words = new Column { Gap = 3, Justify = Alignment.Center }.Flexible().Holding(
            item.TitleLabel, new Row { Gap = 4 }.Holding(new Icon("icons/timer", 22), item.DurationLabel));
        var row = new Panel { Height = 80, Padding = new Edges(12, 0, 12, 5) };
        // Read from heldCount, so the row's look changes only after a Refresh.
        row.LookSource = () => item.heldCount > 0 ? Panel.RowSelected : Panel.Row;
        return row.With(item).Holding(new Row { Gap = 10 }.Holding(
            item.IconImage, item.MultiplierLabel, words, item.buyButton.Sized(142, 54), item.useButton.Sized(142, 54)));
    }

    /// <summary>For instant income.</summary>
    public static SceneObject CreateTile()
    {
        var item = new StoreBoostListItem
        {
            IconImage = new Icon(null, 112).Tall(88),
            CoinDropLabel = new Label("", TextStyles.Figure with { Size = 21, Color = Tone.Green.Deep }),
        };
        var tile = new StoreTile(item.ConfirmBoostOfferClicked);
        tile.Foot(item.useButton, takesTap: true);
        tile.Foot(item.buyButton);
        tile.OnRefresh = () =>
        {
            tile.Look = item.heldCount > 0 ? Panel.TileGold : Panel.Tile;
            // While the boost is held the tile lets the pointer through, and the tap has to hit
            // the use button, since it spends the boost without asking. One for sale can be tapped
            // anywhere on the tile, because a confirmation follows.
            tile.CatchesPointer = item.heldCount <= 0;
        };
        return tile.With(item).Holding(
            item.IconImage.CenterAt(StoreTile.Middle, 54),
            item.CoinDropLabel.Sized(150, 26).CenterAt(StoreTile.Middle, 111),
            item.cashTimeLabel.Sized(150, 18).CenterAt(StoreTile.Middle, 133));
    }

    public override void Refresh()
    {
        base.Refresh();
        // Without a boost the item keeps what it showed before.
        if (Boost is not { } boost)
            return;
        Owner.Name = boost.Key;
        // The badge, CostLabel and the look of the row or tile all read this field, so it has to
        // be renewed along with the boost.
        heldCount = InventoryManager.CountItem(boost.Key);
        // Just one of the two buttons is active: at 0 held the price, from 1 on the use button.
        useButton.Active = heldCount > 0;
        buyButton.Active = heldCount <= 0;
        // Each layout makes only some of the labels, hence the null checks.
        IconImage?.Sprite = boost.LargePicture;
        MultiplierLabel?.Style = TextStyles.Figure with { Size = 30, Color = FigureColor(boost.Rarity) };
        // A row never places this label, so there the text is set but not seen.
        cashTimeLabel.SetText("store-boost-of-profit", boost.DurationText);
    }

    public void ConfirmBoostOfferClicked()
    {
        if (Boost is not { } boost)
            return;

        // Using the boost rearranges the list, which may give this item another boost or remove it.
        StoreBoostController? section = Owner.FindAbove<StoreBoostController>();
        // Asks the inventory afresh, as heldCount is only as recent as the last Refresh.
        if (!InventoryManager.HasItem(boost.Key))
        {
            Ask(boost, section);
        }
        else if (ConsumableBoostManager.Instance.BuyBoost(boost))
        {
            SoundManager.Play("Purchase-Store-Item");
            section?.ShowPurchaseOverlay(boost);
        }
        else
        {
            // For a held boost, a refusal is put down to the event's end. Buy takes the same false
            // for a lack of gems.
            OverlayMessageManager.Say("popup-confirm-boost-outlasts-event");
        }
    }

    private static Color FigureColor(RarityLevels rarity) => Palette.Hex(rarity switch
    {
        RarityLevels.Common => 0x9a5a2c,
        RarityLevels.Rare => 0x1c6fc4,
        _ => 0x8a2fd0,
    });

    /// <summary>
    /// Static, so the confirmation holds on to the boost and the section but not to this item. The
    /// list may give the item another boost while the question is open, and the purchase still
    /// concerns the one that was asked about.
    /// </summary>
    private static void Ask(ConsumableBoostSetting boost, StoreBoostController? section)
    {
        bool isIncome = boost.BoostType == ConsumableBoostType.InstantIncome;
        string title = isIncome
            ? LocalizationController.Format(TitleID, boost.BaseIncome.ToFigure(), LocalizationController.Format(CurrencyID))
            : LocalizationController.Format(TitleBoostID);
        // The wording depends on whether this same boost is running already. Only timed boosts use
        // it; income shows its own description.
        string patternKey = ConsumableBoostManager.Instance.IsBoostActive(boost.Key) ? ExtendID : ActivateID;
        string description = isIncome
            ? boost.Description
            : LocalizationController.Format(patternKey, boost.Multiplier, ConsumableBoostSetting.BoostWord,
                ConsumableBoostManager.Instance.SecondsOfUse(boost).ToDuration().ToReadableString());
        PopupController.Required.Create<PopupConfirmPurchase>()
            .Confirm(boost.GemCost, title, description, boost.LargePicture, () => Buy(boost, section), boost: boost);
    }

    private static void Buy(ConsumableBoostSetting boost, StoreBoostController? section)
    {
        if (!ConsumableBoostManager.Instance.BuyBoost(boost))
        {
            // Nothing was bought, so neither the overlay nor the message may follow.
            LazyPurchase.OfferGems(boost.GemCost);
            return;
        }

        // The section was looked up before the confirmation opened and may be gone by now. The
        // overlay is skipped then, but the message still tells the player that the purchase went
        // through.
        section.OrNull()?.ShowPurchaseOverlay(boost);
        OverlayMessageManager.Say("store-boost-added", boost.Description);
    }
}
