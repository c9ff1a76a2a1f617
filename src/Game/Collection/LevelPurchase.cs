namespace Greenstack.Game;

/// <summary>
/// What the "Level up" buttons do: they buy the level and celebrate it, or else offer what is missing or explain it.
/// </summary>
public abstract class LevelPurchase(CollectibleSetting setting, string name) : BaseNonComponent
{
    private const string UpgradedFullyLOC = "popup-managerDetailsMaxUpgrade";
    private const string NeedUpgradeLOC = "popup-managerDetailsUpgradeExplanation";

    protected abstract CollectibleState State { get; }

    protected abstract bool AreCardsOnSale { get; }

    /// <summary>A button with the price of the next level. It is grey while something is missing, but still responds.</summary>
    public static PriceButton CreateButton(Func<CollectibleState?> record, Action onClick) =>
        new(Tone.Green, "icons/elixir", () => record()?.TokinsRequiredForNextLevel ?? 0, onClick, "label-level-up")
        {
            TextSize = 20,
            Format = cost => record() is { IsOnLoan: true } ? "-" : $"{cost}",
            AffordableWhen = () => (record()?.TokinsRequiredForNextLevel ?? 0) <= GameState.Tokins,
            GreyWhen = () => record() is not { HasCardsForLevelUp: true },
        };

    /// <summary>Responds to the player's tap.</summary>
    public void Buy()
    {
        if (!TryLevelUp())
            SayWhyNot();
    }

    /// <summary>Buys the level and opens its celebration, or changes nothing.</summary>
    protected abstract bool TryLevelUp();

    protected abstract void OfferCards();

    private void SayWhyNot()
    {
        CollectibleState state = State;
        if (state.IsOnLoan)
            OverlayMessageManager.Say("event-no-levels");
        else if (state.TokinsRequiredForNextLevel is not { } tokins)
            OverlayMessageManager.Instance?.Show($"{name} {LocalizationController.Format(UpgradedFullyLOC)}");
        else if (!state.HasCardsForLevelUp && setting.Rarity != RarityLevels.Legendary && AreCardsOnSale)
            OfferCards();
        else if (!state.HasCardsForLevelUp)
            OverlayMessageManager.Say(NeedUpgradeLOC, state.CardsRequiredForNextLevel - state.CardCount, name);
        else if (tokins > GameState.Tokins)
            LazyPurchase.OfferElixir(tokins, Buy);
    }
}
