namespace Greenstack.Game;

/// <summary>An offer that is bought once and lasts forever.</summary>
public sealed class PermanentOfferSetting : BaseOfferSetting
{
    public string OfferId = "";
    public string RewardType = "";
    public string RewardQuantity = "";
    public string RewardValue = "";

    /// <summary>This is the only kind of reward that has any effect.</summary>
    public bool IsProfitMult => RewardType == PurchaseRewardType.ProfitMult;

    public string OfferLabel() => IsProfitMult ? LocalizationController.Format("permanent-offer-label", RewardValue) : "";
}
