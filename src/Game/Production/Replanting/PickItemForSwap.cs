namespace Greenstack.Game;

/// <summary>The button in a row of <see cref="PopupSwapItem"/>: shows the fee for the row's strain, and plants it.</summary>
public sealed class PickItemForSwap : Component
{
    private StrainSetting? Strain => Owner.FindAbove<PickStrainListItem>()?.Strain;

    private int Fee => PopupSwapItem.TokinCost(Strain);

    public static SceneObject CreateRow()
    {
        var swap = new PickItemForSwap();
        var button = new PriceButton(Tone.Green, "icons/elixir", () => swap.Fee, swap.OnSwapClick)
        {
            AffordableWhen = () => LiveState.Required.Tokins >= swap.Fee,
        };
        return PickStrainListItem.Create(button.With(swap));
    }

    public void OnSwapClick()
    {
        if (Strain is { } strain)
            Owner.FindAbove<PopupSwapItem>()?.SwapItem(strain, Fee);
    }
}
