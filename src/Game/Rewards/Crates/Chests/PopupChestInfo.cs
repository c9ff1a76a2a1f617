/*
 * Fills one window from a chest and turns a tap on its button into an opened crate.
 * ShowLootBoxInfo stores the chest, rebuilds the goods and the cards from its loot box, and then
 * shows the window. The two buttons from Build get their price and count through callbacks on
 * StoreChest, and both lead to ConfirmBoxPurchase, which tries the inventory first, then the
 * player's gems, and offers more gems if both fail.
 */
namespace Greenstack.Game;

/// <summary>
/// Sells a chest, and shows what it holds at the player's progress. That is read from the same lines that are rolled.
/// </summary>
public sealed class PopupChestInfo : BasePopup
{
    private readonly Window window = new(WindowFrame.Large) { Width = 440 };
    private readonly SkinnedCrateIcon CrateIcon = new(156);
    private readonly Panel goods = new() { Gap = 0, Padding = new Edges(18, 6, 18, 8) };
    private readonly Column DropItemContainer = new();
    private readonly Panel RarityLevelRoot = new() { Gap = 4, Padding = new Edges(18, 6, 18, 16) };
    private readonly Column cardLines = new() { Gap = 4 };

    public PopupChestInfo() => ShowTopBar();

    public StoreChestSetting? StoreChest { get; private set; }

    public void ShowLootBoxInfo(StoreChestSetting chest)
    {
        StoreChest = chest;
        HoldsWhile = SameDesign;
        // LootBox is looked up anew at each access, by the furthest location reached. Reading it
        // once makes the picture, the goods and the cards describe the same box.
        LootBoxSetting box = chest.LootBox;
        window.Title.text = CrateSettingsQuery.GetName(chest.CrateType);
        // A box with a DropCount of 0 doesn't decide the look; the chest's own type does.
        CrateIcon.SkinType = box.DropCount > 0 ? box.CrateSkinType : chest.CrateType;
        CrateIcon.Refresh();
        ListGoods(box);
        ListCards(box);
        Show();
    }

    /// <summary>
    /// An owned chest is used up before gems are touched: with one in the inventory, the count
    /// drops to 0 and the price isn't charged.
    /// </summary>
    public void ConfirmBoxPurchase()
    {
        if (StoreChest is not { } chest)
            return;
        if (!chest.TryOpenOwned())
        {
            if (!chest.TryBuy())
            {
                // The window stays open behind the offer, and is hidden only if the player goes on
                // to the store.
                LazyPurchase.OfferGems(chest.GemCost, onGoToStore: Hide);
                return;
            }
            Hide();
        }
        popupController.Hide(nameof(PopupNoSeeds));
    }

    protected override Widget Build()
    {
        // The conditions of the two buttons are exact opposites, so one of them shows at a time.
        // Without a chest it is this one, with a price of 0.
        var buy = new GemButton(() => StoreChest?.GemCost ?? 0, ConfirmBoxPurchase)
        {
            Name = "Buy",
            TextSize = 24,
            VisibleWhen = () => StoreChest is not { OwnedCount: > 0 },
        };
        var open = new TextButton(Tone.Green, "label-open", ConfirmBoxPurchase)
        {
            TextSize = 24,
            Pays = true,
            VisibleWhen = () => StoreChest is { OwnedCount: > 0 },
        };
        return window.Holding(
            new Stage().Tall(176).Holding(new Widget { Clips = true }.Stretch(5).Holding(CrateIcon.Pin(Anchor.Center))),
            goods.Holding(DropItemContainer),
            RarityLevelRoot.Holding(cardLines),
            buy.Sized(240, 60),
            open.Sized(240, 60).Holding(new Badge(() => StoreChest?.OwnedCount ?? 0)));
    }

    /// <summary>
    /// Gives null for a line that is neither tokins, gems nor a boost, and ListGoods drops it. A
    /// minimum of 2 with at most 5 picks reads "2 - 5"; 3 and 3 reads "3".
    /// </summary>
    private static PopupChestDropItemUI? Describe(LootBoxEntrySetting line)
    {
        string count = line.MostPicks > line.QuantityMin ? $"{line.QuantityMin} - {line.MostPicks}" : $"{line.QuantityMin}";
        if (line.IsTokinsEntry)
            return new(AssetManager.FindSprite("Icon-Tokins"), LocalizationController.Format("label-elixirCount-wData", count));
        if (line.IsGemsEntry)
            return new(AssetManager.FindSprite("Icon-Gem"), LocalizationController.Format("label-gemCount-wData", count));
        if (!line.IsBoostEntry)
            return null;
        string rarity = LocalizationController.Format(CollectibleSetting.RarityLevelToMasculineLocString(line.Rarity));
        // The icon is that of the table's first entry, so a boost line needs a table that isn't
        // empty.
        return new(
            line.LootTable[0].BoostSetting?.IconSprite,
            LocalizationController.Format("popup-chest-boost", count, rarity, LocalizationController.Format("label-boost")));
    }

    /// <summary>
    /// The text's key contains the enum member's name, as in "label-cardRareCount-wData", so
    /// renaming a member or adding one calls for a matching text.
    /// </summary>
    private static Column RarityColumn(RarityLevels rarity, bool isManager, int count) => new Column
    {
        Gap = 2,
        Align = Alignment.Center,
        Justify = Alignment.Start,
        Children =
        [
            new Icon(null, 50) { Sprite = CardNames.Icon(rarity, isManager) },
            new UILabel(TextStyles.OnPaper(14, FontWeight.Bold))
            {
                text = LocalizationController.Format($"label-card{rarity}Count-wData", count),
                MinSize = 10,
            }.Wide(86),
        ],
    }.Flexible();

    private void ListGoods(LootBoxSetting box)
    {
        // The old lines have to be gone at once, because the divider and the panel's visibility
        // below depend on the number of children.
        DropItemContainer.DestroyChildrenImmediate();
        foreach (PopupChestDropItemUI line in box.BoxEntries.Select(Describe).OfType<PopupChestDropItemUI>())
        {
            // Comes before each line but the first, so three goods get two dividers.
            if (DropItemContainer.Children.Count > 0)
                DropItemContainer.AddChild(new Divider());
            DropItemContainer.AddChild(line);
        }
        goods.Active = DropItemContainer.Children.Count > 0;
    }

    private void ListCards(LootBoxSetting box)
    {
        cardLines.DestroyChildrenImmediate();
        LootBoxCardSummary cards = box.CardDropSummary;
        bool isManager = box.HasManagerCards;
        RarityLevelRoot.Active = cards.AllCards > 0;
        var rarities = new Row { Align = Alignment.Start };
        // Columns follow the numeric order of the enum, and a rarity without cards gets none.
        foreach (RarityLevels rarity in Enum.GetValues<RarityLevels>().Where(rarity => cards.CountOf(rarity) > 0))
        {
            Column column = rarities.AddChild(RarityColumn(rarity, isManager, cards.CountOf(rarity)));
            if (rarity != RarityLevels.Legendary)
                continue;
            var chance =
                new UILocSheet(null, TextStyles.OnPaper(13, FontWeight.Bold) with { Color = Palette.MaxText }) { MinSize = 10 };
            // Capped for display: a chance of 130 is shown as 100, one of 40 stays 40.
            chance.SetText("label-percentChance", Math.Min(100, cards.LegendaryChance));
            column.AddChild(chance.Wide(86));
        }
        string total = LocalizationController.Format("label-cardCoun-wDate", cards.AllCards);
        cardLines.Holding(new PopupChestDropItemUI(CardNames.Icon(RarityLevels.Common, isManager), total), rarities);
        if (isManager && CardNames.ManagersNote is { Length: > 0 } note)
            cardLines.AddChild(new UILabel(TextStyles.Small) { text = note, Wrap = true });
    }
}
