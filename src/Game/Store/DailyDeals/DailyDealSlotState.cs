namespace Greenstack.Game;

/// <summary>A slot of the daily deals and what it offers in this rotation.</summary>
public sealed class DailyDealSlotState : BaseNonComponent, ISlotState
{
    [Saved] public int Index { get; set; }

    /// <summary>The key of the deal; null while the slot is empty.</summary>
    public string? AssignedOffer;

    public double AssignedOfferDropCount;

    /// <summary>For a deal of cards, the key of the strain or manager.</summary>
    public string AssignedOfferValue = "";

    public bool HasPurchased;

    public bool IsAssigned => !string.IsNullOrEmpty(AssignedOffer);

    /// <summary>Null while the slot is empty, or if the design data no longer lists the deal.</summary>
    public StoreDailyDealSetting? AssignedOfferSetting => IsAssigned ? GameSettingsManager.FindDailyDeal(AssignedOffer) : null;

    public int AssignedOfferDropInt => (int)Math.Ceiling(AssignedOfferDropCount);

    public int AssignedOfferGemCost => PriceAt(AssignedOfferSetting?.CostGemsPerDrop ?? 0);

    public int AssignedOfferBudCost => PriceAt(AssignedOfferSetting?.CostBudsPerDrop ?? 0);

    public StoreDailyDealSlotSetting? Setting => GameSettingsManager.FindDailyDealSlot(Index);

    public bool IsUnlocked => GameState.FindLocationState(Setting?.RequiredLocation) is { IsUnlocked: true };

    public string RequiredLocationName => GameSettingsManager.FindLocation(Setting?.RequiredLocation)?.Name ?? "";

    public void Clear()
    {
        AssignedOffer = null;
        AssignedOfferValue = "";
        AssignedOfferDropCount = 0;
        HasPurchased = false;
    }

    // As a decimal, so that ten at 0.3 cost 3 and not 4.
    private int PriceAt(float perUnit) => (int)Math.Ceiling((decimal)perUnit * AssignedOfferDropInt);
}
