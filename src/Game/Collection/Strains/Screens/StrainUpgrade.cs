namespace Greenstack.Game;

/// <summary>What the "Level up" buttons do: buy the level and celebrate it, or say what is missing.</summary>
public sealed class StrainUpgrade : BaseNonComponent
{
    private const string UpgradedFullyLOC = "popup-managerDetailsMaxUpgrade";
    private const string NeedUpgradeLOC = "popup-managerDetailsUpgradeExplanation";

    /// <summary>A player who taps through a celebration mustn't buy the next level with the tap that was one too many.</summary>
    private const double StrayTapSeconds = 0.3;

    /// <summary>The price of the next level. The button is grey while something is missing, and still answers.</summary>
    public static PriceButton CreateButton(StrainInfoComponent card, Action onClick) =>
        new(Tone.Green, "icons/elixir", () => card.State?.NextLevelSettings?.TokinCost ?? 0, onClick, "label-level-up")
        {
            TextSize = 20,
            Format = cost => cost.ToFigure(2),
            AffordableWhen = () => card.State?.NextLevelSettings is not { } next || next.TokinCost <= GameState.Tokins,
            GreyWhen = () => card.State is not { HasCardsForLevelUp: true },
        };

    public static void Request(StrainSetting strain)
    {
        PopupController popups = PopupController.Required;
        if (popups.Find<PopupStrainUpgraded>() is null && popups.TimeSincePopupHidden >= StrayTapSeconds)
            LevelUp(strain, GameState.FindOrCreateStrainState(strain.Key));
    }

    private static void LevelUp(StrainSetting strain, StrainState state)
    {
        if (!state.LevelUp())
        {
            SayWhyNot(strain, state);
            return;
        }

        GameStateSaveManager.Instance.RequestSave();
        PopupController.Required.Get<PopupStrainUpgraded>().ShowForStrain(strain);
    }

    private static void SayWhyNot(StrainSetting strain, StrainState state)
    {
        int missingCards = state.CardsRequiredForNextLevel - state.StrainCardCount;
        if (state.NextLevelSettings is not { } next)
            OverlayMessageManager.Instance?.Show($"{strain.Name} {LocalizationController.Format(UpgradedFullyLOC)}");
        else if (state.HasCardsForLevelUp)
            LazyPurchase.OfferElixir(next.TokinCost, () => LevelUp(strain, state));
        else if (strain.Rarity != RarityLevels.Legendary && DefaultSettings.CanPurchaseStrainCard)
            LazyPurchase.OfferCards(strain, () => LevelUp(strain, state));
        else
            OverlayMessageManager.Say(NeedUpgradeLOC, missingCards, strain.Name);
    }
}
