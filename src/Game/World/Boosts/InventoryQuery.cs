namespace Greenstack.Game;

/// <summary>Questions about the boosts that the player owns and hasn't used.</summary>
public sealed class InventoryQuery : BaseNonComponent
{
    /// <summary>How many of that kind can be used at a location; by default at the current one.</summary>
    public static int CountBoostsByType(ConsumableBoostType boostType, string? locationId = null)
    {
        string location = string.IsNullOrEmpty(locationId) ? GameState.CurrentLocationId : locationId;
        int count = 0;
        foreach (ConsumableBoostSetting boost in GameSettingsManager.Settings.ConsumableBoosts)
        {
            if (boost.BoostType == boostType && boost.CountsAt(location))
                count += InventoryManager.CountItem(boost.Key);
        }

        return count;
    }
}
