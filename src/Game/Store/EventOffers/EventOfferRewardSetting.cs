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

    public float ValueFloat => mValueFloat ??= float.TryParse(Value, CultureInfo.InvariantCulture, out float value) ? value : 0;
}
