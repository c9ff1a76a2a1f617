/*
 * Lays out a chest's tile once, narrow or wide, and fills in its pictures and texts on Refresh.
 * Price, owned count and button visibility come from callbacks that read StoreChest, so they need
 * no values from Refresh.
 */
namespace Greenstack.Game;

/// <summary>A chest's tile. A tap opens the chest if the player owns one, and otherwise shows what it holds.</summary>
public sealed class StoreChestListItem : StoreTile
{
    public const float TileHeight = 210;

    private readonly Icon CrateIcon = new(null, 116);
    private readonly UILabel CrateLabel = new(TextStyles.OnPaper(16, FontWeight.Bold));
    private readonly Icon cardsIcon = new(null, 19);
    private readonly UILocSheet CardCountLabel = new(null, TextStyles.Small);

    /// <param name="isWide">Puts the picture next to the text, for a screen that suggests a chest.</param>
    public StoreChestListItem(bool isWide = false)
    {
        Clicked += OnClicked;
        Row cards = new Row { Gap = 4, MaxWidth = 146 }.Holding(cardsIcon, CardCountLabel);
        // Neither button gets an action of its own here; OnClicked on the tile decides what a tap
        // does. Their conditions are opposites for any count from 0 up, and without a chest the
        // count is 0, so the price shows.
        var buy = new GemButton(() => StoreChest?.GemCost ?? 0) { VisibleWhen = () => OwnedCount() == 0 };
        var open = new TextButton(Tone.Green, "label-open") { VisibleWhen = () => OwnedCount() > 0 };
        Widget button = new Widget { BlocksRays = false }.Holding(buy.Stretch(), open.Stretch().Holding(new Badge(OwnedCount)));
        if (isWide)
        {
            CrateLabel.Style = TextStyles.Figure;
            CrateLabel.Align = TextAlign.Left;
            this.Holding(
                CrateIcon.Sized(134).CenterAt(86, 84),
                CrateLabel.At(170, 44, Anchor.Left).Wide(150),
                cards.At(170, 73, Anchor.Left),
                button.At(170, 95, 149, 52));
        }
        else
        {
            this.Holding(CrateIcon.CenterAt(Middle, 57), CrateLabel.CenterAt(Middle, 115).Wide(146), cards.CenterAt(Middle, 135));
            Foot(button);
        }
    }

    /// <summary>
    /// Setting it redraws nothing, so Refresh has to follow, as in StoreChestList. With null,
    /// Refresh leaves the old content standing.
    /// </summary>
    public StoreChestSetting? StoreChest { get; set; }

    public void Refresh()
    {
        if (StoreChest is not { } chest)
            return;
        LootBoxSetting box = chest.LootBox;
        LootBoxCardSummary summary = box.CardDropSummary;
        Name = chest.Key;
        CrateIcon.Sprite = chest.IconSprite;
        CrateLabel.text = CrateSettingsQuery.GetName(chest.CrateType);
        cardsIcon.Sprite = CardNames.Icon(RarityLevels.Rare, box.HasManagerCards);
        // Legendary cards that are possible but not guaranteed make the count a minimum. With none
        // possible, or with a guarantee, the plain count is shown.
        bool mayHoldMore = summary is { LegendaryCards: > 0, IsLegendaryGuaranteed: false };
        CardCountLabel.SetText(mayHoldMore ? "label-cards-at-least" : "label-cardCoun-wDate", summary.AllCards);
    }

    /// <summary>
    /// TryOpenOwned has already taken and opened a chest when it returns true. Only on false does
    /// the info window appear, so a tap here never spends gems.
    /// </summary>
    public void OnClicked()
    {
        if (StoreChest is { } chest && !chest.TryOpenOwned())
            PopupController.Required.Get<PopupChestInfo>().ShowLootBoxInfo(chest);
    }

    private int OwnedCount() => StoreChest?.OwnedCount ?? 0;
}
