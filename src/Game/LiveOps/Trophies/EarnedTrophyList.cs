/*
 * Shows the player's event records as trophies: GetDataItems supplies them in stored order, and
 * RefreshDisplayItem fills in the texts and picture of each niche.
 */
namespace Greenstack.Game;

/// <summary>The player's cups, in the order in which they were won.</summary>
public sealed class EarnedTrophyList() : UIListController<TrophyInfoComponent, EventCompletedState>(() => new TrophyNiche())
{
    public int TrophyCount => currentDisplayItems.Count;

    public override IReadOnlyList<EventCompletedState> GetDataItems() => GameState.AllEventCompletedState;

    public override void RefreshDisplayItem(TrophyInfoComponent displayItem, EventCompletedState dataItem)
    {
        displayItem.TrophyTitle.text = EventCompletedState.GetRewardTitle(dataItem.RewardType);
        displayItem.TrophyDescription.text = dataItem.EventTitle;
        // An event that wasn't completed gets the silhouette, though its title still follows the
        // reward type.
        Sprite? cup =
            EventCompletedState.GetTrophySprite(dataItem.HasCompleted ? dataItem.RewardType : MissedTrophyList.Silhouette);
        // Without a close-up version of the sprite, the ordinary one is shown.
        displayItem.TrophyImage.Sprite = SpriteCatalog.Current.Find($"{cup?.Name}-close-up") ?? cup;
        ((TrophyNiche)displayItem.Owner).Twinkles = dataItem.RewardType is EventTrophyType.Gold or EventTrophyType.Diamond;
    }
}
