/*
 * Holds one reward as design data, whose Type decides how Value is read: as the key of a boost or
 * as a number. The pictures follow from Type as well, and a boost is looked up in the settings to
 * find its own.
 */
using System.Globalization;

namespace Greenstack.Game;

/// <summary>One reward of an event offer.</summary>
public sealed class EventOfferRewardSetting : BaseNonComponent
{
    public EventOfferRewardTypes Type;
    public int Quantity;

    /// <summary>The key of a boost, or a multiplier.</summary>
    public string Value = "";

    private float? mValueFloat;

    /// <summary>It is still of use if the store delivers it only after the event.</summary>
    public bool OutlastsEvent => Type is not (EventOfferRewardTypes.AdBoost or EventOfferRewardTypes.ProfitMult);

    public ConsumableBoostSetting? BoostSetting =>
        Type == EventOfferRewardTypes.Boost ? GameSettingsManager.FindConsumableBoost(Value) : null;

    /// <summary>
    /// Parsed once and then kept, so a later change of Value goes unnoticed. The invariant culture
    /// reads "1.5" alike in every language; text that is no number gives 0.
    /// </summary>
    public float ValueFloat => mValueFloat ??= float.TryParse(Value, CultureInfo.InvariantCulture, out float value) ? value : 0;

    public Sprite? IconSprite => Type switch
    {
        EventOfferRewardTypes.Boost => BoostSprite,
        EventOfferRewardTypes.AdBoost => AssetManager.FindSprite("Computer-Monitor"),
        EventOfferRewardTypes.Gems => AssetManager.FindSprite("UI_Body_Gems"),
        EventOfferRewardTypes.Tokins => AssetManager.FindSprite("Tokins-3"),
        EventOfferRewardTypes.ProfitMult => AssetManager.FindSprite("PLACEHOLDER-Shield"),
        _ => null,
    };

    /// <summary>
    /// The first match wins, so the case with the rarity must stay above the general one for
    /// instant income.
    /// </summary>
    private Sprite? BoostSprite => BoostSetting switch
    {
        { BoostType: ConsumableBoostType.InstantIncome, Rarity: > RarityLevels.Rare } =>
            AssetManager.FindSprite("Event-Cash-Offer-2"),
        { BoostType: ConsumableBoostType.InstantIncome } => AssetManager.FindSprite("Event-Cash-Offer-1"),
        var boost => boost?.IconSprite,
    };
}
