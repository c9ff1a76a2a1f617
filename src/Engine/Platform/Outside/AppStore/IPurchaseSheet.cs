namespace Greenstack.Engine;

/// <summary>Asks the player whether to buy, for a store that has no window of its own.</summary>
public interface IPurchaseSheet
{
    /// <param name="answer">Called once: true for "Buy".</param>
    void Ask(StoreProduct product, Action<bool> answer);
}
