/*
 * Reads the factor of its kind of boost from ConsumableBoostManager on every update and rewrites
 * the label only when the number has changed. The owning chip passes its clicks to Clicked, which
 * opens the details popup for that kind.
 */
namespace Greenstack.Game;

/// <summary>Keeps a HUD chip's label showing the current location's profit or growth factor.</summary>
public sealed class HudActiveBoost(ConsumableBoostType boostType, Label boostLabel) : BaseComponent
{
    /// <summary>
    /// NaN equals no number, so the first update writes the label whatever the factor is.
    /// </summary>
    private float multiplerLastUpdate = float.NaN;

    public ConsumableBoostType BoostType => boostType;

    public bool IsVisible => IsActiveInScene;

    /// <summary>
    /// Only profit includes the video boost: profit boosts of 2 and 3 with a video factor of 2 give
    /// 10.
    /// </summary>
    public float Factor => BoostType == ConsumableBoostType.GrowthMultiplier
        ? ConsumableBoostManager.Instance.ActiveGrowthMultiplier(GameState.CurrentLocationId)
        : ConsumableBoostManager.Instance.TotalProfitMultiplier(GameState.CurrentLocationId);

    /// <summary>For the chip's badge, which an event doesn't have.</summary>
    public int OwnedCount => EventManager.IsCurrentLocationEvent ? 0 : InventoryQuery.CountBoostsByType(BoostType);

    public void Clicked()
    {
        PopupController?.Find<PopupStore>()?.Hide();
        PopupController?.Create(
            BoostType == ConsumableBoostType.GrowthMultiplier ? nameof(PopupGrowthBoostDetails) : nameof(PopupBoostDetails));
    }

    protected override void OnUpdate()
    {
        float factor = Factor;
        if (factor == multiplerLastUpdate)
            return;
        multiplerLastUpdate = factor;
        boostLabel.Text = factor > 1 ? $"{factor}x" : "x0";
    }
}
