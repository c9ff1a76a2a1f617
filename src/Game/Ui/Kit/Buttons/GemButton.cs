namespace Greenstack.Game;

/// <summary>A price in gems, which is grey while the player has too few.</summary>
public class GemButton : PriceButton
{
    /// <param name="textKey">A word that stands before the price.</param>
    public GemButton(Func<double> price, Action? onClick = null, string? textKey = null)
        : base(Tone.Orange, "icons/gem", price, onClick, textKey, textKey is null ? Axis.Vertical : Axis.Horizontal) =>
        AffordableWhen = () => LiveState.Required.Gems >= price();
}
