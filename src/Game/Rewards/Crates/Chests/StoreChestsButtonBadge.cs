namespace Greenstack.Game;

/// <summary>
/// The badge on a button that leads to the crates. It counts the chests that the player owns, and the free crates.
/// </summary>
public sealed class StoreChestsButtonBadge : Widget
{
    public StoreChestsButtonBadge() => this.Stretch().Holding(new Badge(static () => Count));

    public static int Count
    {
        get
        {
            int count = FreeCrate.ReadyCount;
            foreach (StoreChestSetting chest in GameSettingsManager.Instance.Settings.StoreChests)
            {
                if (chest is { OwnedCount: > 0 and var owned, IsListed: true })
                    count += owned;
            }
            return count;
        }
    }
}
