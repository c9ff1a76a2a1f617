/*
 * Turns a finished purchase into the lines that the crate screen shows as cards; it grants nothing
 * itself. Of looks the product up among gem offers, event offers, store packages and permanent
 * offers, and the first match decides which helper adds the lines. All helpers append to one
 * shared list, whose order is the order of the cards.
 */
using System.Globalization;

namespace Greenstack.Game;

/// <summary>Lists what a purchase has given, for the crate screen.</summary>
public sealed class PurchaseLines : BaseNonComponent
{
    /// <summary>
    /// Of returns this very list and doesn't empty it first, so each purchase needs a new
    /// PurchaseLines.
    /// </summary>
    private readonly List<PurchaseDropData> lines = [];

    /// <summary>Empty for a product that gives nothing to unpack.</summary>
    public List<PurchaseDropData> Of(IAPPurchaseInfo purchase, bool isEventPurchase)
    {
        string productId = purchase.productID;
        // Gems come from the amount recorded in the purchase, not from the offer. A permanent
        // offer counts only if it is a profit multiplier whose value parses; the invariant culture
        // reads "1.5" alike on every device.
        if (GameSettingsManager.FindGemOffer(productId) is not null)
            Add(PurchaseRewardType.Gems, purchase.GemsPaid);
        else if (GameSettingsManager.FindEventOffer(productId) is { } offer)
            Array.ForEach(Array.FindAll(offer.Rewards, reward => isEventPurchase || reward.OutlastsEvent), AddEventReward);
        else if (GameSettingsManager.FindStorePackage(productId) is { } package)
            AddPackage(package);
        else if (GameSettingsManager.FindPermanentOffer(productId) is { IsProfitMult: true } permanent
            && double.TryParse(permanent.RewardValue, CultureInfo.InvariantCulture, out double factor))
            Add(PurchaseRewardType.ProfitMult, factor);
        return lines;
    }

    private void Add(string type, double quantity, string key = "") =>
        lines.Add(new PurchaseDropData { RewardType = type, Quantity = quantity, Reward = key });

    private void AddEventReward(EventOfferRewardSetting reward)
    {
        // A reward of another type, or a boost whose key isn't found, matches no case and adds no
        // line.
        switch (reward.Type)
        {
            case EventOfferRewardTypes.Boost when GameSettingsManager.FindConsumableBoost(reward.Value) is { } boost:
                AddBoost(boost, reward.Quantity);
                break;
            case EventOfferRewardTypes.AdBoost:
                Add(PurchaseRewardType.EventProfitBoost, reward.Quantity);
                break;
            case EventOfferRewardTypes.Gems:
                Add(PurchaseRewardType.Gems, reward.Quantity);
                break;
            case EventOfferRewardTypes.Tokins:
                Add(PurchaseRewardType.Tokins, reward.Quantity);
                break;
            case EventOfferRewardTypes.ProfitMult:
                // The factor is in ValueFloat here, whereas the other cases use the reward's
                // Quantity.
                Add(PurchaseRewardType.ProfitMult, reward.ValueFloat);
                break;
        }
    }

    private void AddPackage(StorePackageSetting package)
    {
        // The checks are independent, since a package can hold several goods at once: one with a
        // chest and 50 gems gives two lines, the chest first.
        if (package.StoreChest is { } chest)
            Add(PurchaseRewardType.Crate, 1, chest.Key);
        if (package.Gems > 0)
            Add(PurchaseRewardType.Gems, package.Gems);
        if (package.Tokins > 0)
            Add(PurchaseRewardType.Tokins, package.Tokins);
        if (package.BoostSetting is { } boost)
            AddBoost(boost, 1);
        if (package.StrainSetting is { } strain)
            Add(PurchaseRewardType.Strain, 1, strain.Key);
        if (package.ManagerSetting is { } manager)
            Add(PurchaseRewardType.Manager, 1, manager.Key);
    }

    /// <summary>
    /// Quantity is the number of boosts, not their strength, which is in Multiplier.
    /// </summary>
    private void AddBoost(ConsumableBoostSetting boost, int quantity) => lines.Add(new PurchaseDropData
    {
        RewardType = PurchaseRewardType.ProfitBoost,
        Reward = boost.Key,
        Quantity = quantity,
        IfBoostWhichKind = boost.BoostType,
        TimeCost = boost.Duration,
        Multiplier = boost.Multiplier,
        Income = boost.BaseIncome,
    });
}
