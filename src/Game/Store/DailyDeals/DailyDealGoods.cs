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
        GameState state = LiveState.Required;
        var amount = new Label("x" + slot.AssignedOfferDropCount.ToFigure(), AmountStyle);
        switch (deal.RewardType)
        {
            case DailyDealRewardType.Card when design.FindStrain(slot.AssignedOfferValue) is { } strain:
                var plant = new PlantPicture(0.58f) { Sprite = strain.PlantImageSprite };
                ShowCard(strain.Name, strain.Rarity, plant.CenterAt(30, 49), state.FindOrCreateStrainState(strain.Key), amount);
                break;
            case DailyDealRewardType.ManagerCard when design.FindManager(slot.AssignedOfferValue) is { } manager:
                var head = new Icon(null, 46) { Sprite = manager.HeadSprite };
                ShowCard(
                    manager.Name, manager.Rarity, head.CenterAt(30, 29), state.FindOrCreateManagerState(manager.Key), amount);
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

    private void ShowCard(string name, RarityLevels rarity, Widget picture, CollectibleState record, Label amount)
    {
        title.text = name;
        string newKey = record is StrainState ? "label-newItem" : "label-newChampion";
        var progress = new NumberLabel(
            () => record.CardCount,
            cards => !record.IsUnlocked ? $"<color=#ffd84a>{LocalizationController.Format(newKey)}</color>"
                : record.CardsRequiredForNextLevel > 0 ? $"{cards}/{record.CardsRequiredForNextLevel}"
                : $"{cards}",
            new TextStyle { Size = 11 });
        Widget card = new Widget { Zoom = CardZoom }.Sized(60, 74)
            .Holding(new CardFrame { Sprite = RarityFrames.LookupMini(rarity) }.Stretch(), picture, progress.CenterAt(30, 62.5f));
        this.Holding(card.CenterAt(58, 96), amount.Sized(54, 30).CenterAt(130, 96));
    }

    private void ShowBoost(ConsumableBoostSetting boost, Label? amount)
    {
        var card = new BoostCard(80);
        AddChild(card.At(8, 38, 146, 112));
        card.Info.Show(boost);
        card.Title.Active = false;
        title.text = card.Title.Text;
        if (amount is not null)
            AddChild(amount.At(152, 52, Anchor.Right));
    }

    private void ShowCurrency(StoreDailyDealSetting deal, Label amount)
    {
        bool isGems = deal.RewardType == DailyDealRewardType.Gems;
        string usualIcon = isGems ? "UI_Body_Gems" : "Buds-Offer";
        title.text = LocalizationController.Format(isGems ? "store-gems" : "store-elixir");
        Sprite? picture = AssetManager.Required.FindSprite(deal.IconName.Length > 0 ? deal.IconName : usualIcon);
        this.Holding(new Icon(null, 100) { Sprite = picture }.CenterAt(Middle, 79), amount.CenterAt(Middle, 137));
    }
}
