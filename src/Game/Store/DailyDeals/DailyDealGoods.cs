/*
 * Draws the goods of one deal, once, in its constructor. The kind of reward picks a case, which
 * looks up the design data and hands over to a helper for cards, boosts or currency. Nothing here
 * follows later changes, so the owner must build a new instance when the slot changes.
 */
namespace Greenstack.Game;

/// <summary>What a daily deal sells, as its tile shows it: a name, a picture and an amount.</summary>
public sealed class DailyDealGoods : Widget
{
    private const float Middle = StoreTile.Middle;
    private const float CardZoom = 1.34f;

    private static readonly TextStyle AmountStyle = TextStyles.Figure with { Size = 22 };

    private readonly UILabel title = new UILabel(TextStyles.Figure with { Size = 16 }).Sized(146, 22).CenterAt(Middle, 25);

    public DailyDealGoods(DailyDealSlotState slot, StoreDailyDealSetting deal)
    {
        this.Stretch().AddChild(title);
        GameSettingsManager design = GameSettingsManager.Instance;
        // Made before the switch but attached only by the cases that use it: a chest shows no
        // amount, and a boost shows one only above 1.
        var amount = new Label("x" + slot.AssignedOfferDropCount.ToFigure(), AmountStyle);
        // Card keys come from the slot, because they are drawn per rotation; chest and boost keys
        // come from the deal itself. If a lookup finds nothing, no case matches and the tile keeps
        // just its empty title.
        switch (deal.RewardType)
        {
            case DailyDealRewardType.Card when design.FindStrain(slot.AssignedOfferValue) is { } strain:
                ShowCard(strain.Name, new CardForSale(strain), amount);
                break;
            case DailyDealRewardType.ManagerCard when design.FindManager(slot.AssignedOfferValue) is { } manager:
                // A manager from another country is of no use here, so the name says where they work.
                bool isFromHere = manager.CountryId == LiveState.Required.CurrentCountryId;
                string name = isFromHere ? manager.Name : $"{manager.Name} ({manager.CountryState.Setting?.Name})";
                ShowCard(name, new CardForSale(manager), amount);
                break;
            case DailyDealRewardType.Chest when design.FindStoreChest(deal.RewardValue) is { } chest:
                title.text = CrateSettingsQuery.GetName(chest.CrateType);
                AddChild(new Icon(null, 124) { Sprite = chest.IconSprite }.CenterAt(Middle, 94));
                break;
            case DailyDealRewardType.Boost when design.FindConsumableBoost(deal.RewardValue) is { } boost:
                ShowBoost(boost, slot.AssignedOfferDropInt > 1 ? amount : null);
                break;
            case DailyDealRewardType.Gems or DailyDealRewardType.Buds:
                ShowCurrency(deal, amount);
                break;
        }
    }

    private void ShowCard(string name, CardForSale card, Label amount)
    {
        title.text = name;
        card.Zoom = CardZoom;
        this.Holding(card.CenterAt(58, 96), amount.Sized(54, 30).CenterAt(130, 96));
    }

    private void ShowBoost(ConsumableBoostSetting boost, Label? amount)
    {
        var card = new BoostCard(80);
        AddChild(card.At(8, 38, 146, 112));
        card.Info.Show(boost);
        card.Title.Active = false;
        // The name moves from the card's own title, now hidden, to the shared one. It is read
        // after Info.Show, which has to fill the card first.
        title.text = card.Title.Text;
        if (amount is not null)
            AddChild(amount.At(152, 52, Anchor.Right));
    }

    private void ShowCurrency(StoreDailyDealSetting deal, Label amount)
    {
        bool isGems = deal.RewardType == DailyDealRewardType.Gems;
        string usualIcon = isGems ? "UI_Body_Gems" : "Buds-Offer";
        title.text = LocalizationController.Format(isGems ? "store-gems" : "store-elixir");
        // An icon named in the table wins; an empty name falls back to the usual picture of the
        // currency.
        Sprite? picture = AssetManager.Required.FindSprite(deal.IconName.Length > 0 ? deal.IconName : usualIcon);
        this.Holding(new Icon(null, 100) { Sprite = picture }.CenterAt(Middle, 79), amount.CenterAt(Middle, 137));
    }
}
