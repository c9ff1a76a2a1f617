namespace Greenstack.Game;

/// <summary>
/// The small card of a strain or manager whose cards are for sale, with the number that the player has. Unlike the collection's
/// cards, it shows those that are still locked in full colour too.
/// </summary>
public sealed class CardForSale : Widget
{
    private readonly CollectibleState record;
    private readonly CardProgress progress = CardProgress.OnMiniCard();
    private readonly string newKey;

    private (int Cards, int Level)? shown;

    public CardForSale(StrainSetting strain)
        : this(strain.Rarity, LiveState.Required.FindOrCreateStrainState(strain.Key), "label-newItem") =>
        this.Holding(new PlantPicture(0.58f) { Sprite = strain.PlantImageSprite }.CenterAt(30, 49), progress);

    public CardForSale(ManagerSetting manager)
        : this(manager.Rarity, LiveState.Required.FindOrCreateManagerState(manager.Key), "label-newChampion") =>
        this.Holding(new Icon(null, 46) { Sprite = manager.HeadSprite }.CenterAt(30, 29), progress);

    private CardForSale(RarityLevels rarity, CollectibleState record, string newKey)
    {
        this.record = record;
        this.newKey = newKey;
        progress.CenterAt(30, 62.5f);
        this.Sized(60, 74).AddChild(new CardFrame { Sprite = RarityFrames.LookupMini(rarity) }.Stretch());
    }

    protected override void Poll()
    {
        if (shown == (record.CardCount, record.Level))
            return;
        shown = (record.CardCount, record.Level);
        if (record.IsUnlocked)
            progress.Show(record);
        else
            progress.Show(LocalizationController.Format(newKey), share: 1, isGold: true);
    }
}
