namespace Greenstack.Game;

/// <summary>
/// What happens when the player can't afford a purchase: this offers what is missing for gems or a video, credits it, and then
/// runs the caller's purchase again. After a video, the caller's screen may be gone by then.
/// </summary>
public sealed class LazyPurchase : BaseNonComponent
{
    private const string SpendCategory = "LazyPurchase";
    private const string CashSource = "LazyCashPurchase";
    private const string TokinSource = "LazyTokinPurchase";
    private const string CardSource = "LazyCardPurchase";

    /// <param name="cost">The whole price, not just what is missing.</param>
    /// <param name="then">The purchase.</param>
    /// <param name="country">The country whose cash pays; by default the current one.</param>
    public static void OfferCash(double cost, Action then, CountryState? country = null)
    {
        CountryState payer = country ?? GameState.CurrentCountryState;
        Offer(ShortfallKinds.Coins, cost, PopupStoreGoToSelection.Coins, CashSource, Credit, then, payer);

        void Credit(double missing)
        {
            payer.AddCash(missing);

            // Adding large sums rounds them, and if the balance were a hair too low, the rest would be offered for gems again.
            if (payer.Cash < cost)
                payer.AddCash(cost - payer.Cash);
        }
    }

    /// <inheritdoc cref="OfferCash"/>
    /// <param name="holdsWhile">
    /// The offer closes when this is no longer true, since the purchase would make no sense any more.
    /// </param>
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

    /// <summary>Gems can't be bought with anything in the game, so this points the player to the store.</summary>
    /// <param name="cost">The whole price.</param>
    /// <param name="onGoToStore">Runs if the player goes to the store.</param>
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

            // Must come before the purchase, which may find something else missing and open the screen again.
            if (screen.IsVisible)
                screen.Hide();
            then();
        }
    }
}
