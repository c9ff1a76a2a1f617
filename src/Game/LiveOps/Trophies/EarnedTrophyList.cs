namespace Greenstack.Game;

/// <summary>The player's cups, in the order in which they were won.</summary>
public sealed class EarnedTrophyList() : UIListController<TrophyInfoComponent, EventCompletedState>(() => new TrophyNiche())
{
    public int TrophyCount => currentDisplayItems.Count;

    public override IReadOnlyList<EventCompletedState> GetDataItems() => GameState.AllEventCompletedState;

    public override void RefreshDisplayItem(TrophyInfoComponent displayItem, EventCompletedState dataItem)
    {
        displayItem.TrophyTitle.text = EventCompletedState.GetRewardTitle(dataItem.RewardType);
        displayItem.TrophyDescription.text = dataItem.GetEventCompletedSetting?.Name;
        displayItem.TrophyImage.Sprite =
            EventCompletedState.GetTrophySprite(dataItem.HasCompleted ? dataItem.RewardType : MissedTrophyList.Silhouette);
        ((TrophyNiche)displayItem.Owner).Twinkles = dataItem.RewardType is EventTrophyType.Gold or EventTrophyType.Diamond;
    }
}
