/*
 * Feeds the gift table of the game settings, in its stored order, to the tiles, which take their
 * rows through Show.
 */
namespace Greenstack.Game;

/// <summary>The days of the calendar.</summary>
public sealed class DailyRewardsList() : UIListController<DailyRewardItem, DailyRewardSetting>(() => new DailyRewardItem())
{
    public override IReadOnlyList<DailyRewardSetting> GetDataItems() => GameSettingsManager.Settings.DailyRewards;

    public override void RefreshDisplayItem(DailyRewardItem displayItem, DailyRewardSetting dataItem) =>
        displayItem.Show(dataItem);
}
