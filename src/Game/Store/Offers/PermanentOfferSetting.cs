namespace Greenstack.Game;

/// <summary>An offer that is bought once and holds for ever.</summary>
public sealed class PermanentOfferSetting : BaseOfferSetting
{
    public string OfferId = "";
    public string RewardType = "";
    public string RewardQuantity = "";
    public string RewardValue = "";

    /// <summary>The only kind of reward that has an effect.</summary>
    public bool IsProfitMult => RewardType == PurchaseRewardType.ProfitMult;

    public string OfferLabel() => IsProfitMult ? LocalizationController.Format("permanent-offer-label", RewardValue) : "";
}
