namespace Greenstack.Game;

/// <summary>
/// The answer of a purchase that the player can't pay: offers what is missing for gems or a video, credits it, and then
/// runs the caller's purchase again. That may be after a video, when the caller's screen is gone.
/// </summary>
public sealed class LazyPurchase : BaseNonComponent
{
    private const string SpendCategory = "LazyPurchase";
    private const string CashSource = "LazyCashPurchase";
    private const string TokinSource = "LazyTokinPurchase";
    private const string CardSource = "LazyCardPurchase";

    /// <param name="cost">The whole price, not what is missing of it.</param>
    /// <param name="then">The purchase.</param>
    /// <param name="country">Whose cash pays; by default the current country's.</param>
    public static void OfferCash(double cost, Action then, CountryState? country = null)
    {
        CountryState payer = country ?? GameState.CurrentCountryState;
        Offer(ShortfallKinds.Coins, cost, PopupStoreGoToSelection.Coins, CashSource, Credit, then, payer);

        void Credit(double missing)
        {
            payer.AddCash(missing);

            // Large sums are rounded as they are added, and a hair too little would be offered for gems again.
            if (payer.Cash < cost)
                payer.AddCash(cost - payer.Cash);
        }
    }

    /// <inheritdoc cref="OfferCash"/>
    /// <param name="holdsWhile">What must go on as it is for the purchase to make sense.</param>
    public static void OfferElixir(double cost, Action then, Func<bool>? holdsWhile = null) => Offer(
        ShortfallKinds.Elixir, cost, PopupStoreGoToSelection.Elixir, TokinSource,
        missing => GameState.AddTokins((int)Math.Ceiling(missing), TokinSource), then, holdsWhile: holdsWhile);

    /// <summary>Offers the cards that are missing for the strain's next level.</summary>
    public static void OfferCards(StrainSetting strain, Action then) => Offer(
        ShortfallKinds.StrainCard, GameSettingsManager.FindGemCostForStrainCard(strain), PopupStoreGoToSelection.Gems, CardSource,
        missing => GameState.FindOrCreateStrainState(strain.Key).AwardCards((int)missing, CardSource), then, strain: strain);

    /// <summary>Offers the cards that are missing for the manager's next level.</summary>
    public static void OfferCards(ManagerSetting manager, Action then) => Offer(
        ShortfallKinds.ManagerCard, GameSettingsManager.FindGemCostForManagerCard(manager), PopupStoreGoToSelection.Gems,
        CardSource,
        missing => GameState.FindOrCreateManagerState(manager.Key).AwardCards((int)missing, CardSource), then, manager: manager);

    /// <summary>Gems can't be had for anything else, so this shows the way to the store.</summary>
    /// <param name="cost">The whole price.</param>
    /// <param name="onGoToStore">Runs when the player takes that way.</param>
    public static void OfferGems(double cost, Action? onGoToStore = null) =>
        Screen().ShowLazyPurchase(
            ShortfallKinds.Gems, cost, PopupStoreGoToSelection.Gems, GameState.CurrentCountryState, onGoToStore);

    private static PopupLazyPurchase Screen() => PopupController.Required.Create<PopupLazyPurchase>();

    private static void Offer(
        string kind, double cost, PopupStoreGoToSelection section, string source, Action<double> credit, Action then,
        CountryState? country = null, StrainSetting? strain = null, ManagerSetting? manager = null, Func<bool>? holdsWhile = null)
    {
        PopupLazyPurchase screen = Screen();
        screen.ShowLazyPurchase(
            kind, cost, section, country ?? GameState.CurrentCountryState, Confirm, strain, manager, holdsWhile);

        void Confirm()
        {
            if (!GameState.DeductGems((int)screen.GemCost, source, SpendCategory))
            {
                OfferGems(screen.GemCost);
                return;
            }

            if (screen.CurrencyDifference > 0)
                credit(screen.CurrencyDifference);

            // Before the purchase, which may find something else missing and bring the screen back.
            if (screen.IsVisible)
                screen.Hide();
            then();
        }
    }
}
