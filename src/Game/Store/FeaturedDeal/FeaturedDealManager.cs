namespace Greenstack.Game;

/// <summary>Features one package at a time, and now and then opens its screen for a player who has come back.</summary>
public sealed class FeaturedDealManager : BaseGameManager<FeaturedDealManager>
{
    /// <summary>Lets other screens for a returning player, such as the welcome, come first.</summary>
    private const float InterstitialPatience = 3;

    private Routine? interstitialCheck;
    private bool isBooted;

    public StorePackageSetting? FeaturedStorePackage =>
        GameState.CurrentFeaturedDeal is { Length: > 0 } key ? GameSettingsManager.FindStorePackage(key) : null;

    public double TimeLeft => TimerManager.GetTimeLeft(TimerIds.FEATURED_DEAL);

    /// <summary>The featured package, but only where and when the game may advertise it outside the store.</summary>
    public StorePackageSetting? AdvertisedPackage =>
        !EventManager.IsCurrentLocationEvent && FeaturedStorePackage is { FeatureHUD: true } package
        && GameState.HasCompletedIntroTutorial && MainGameGoalManager.Instance.IsPlayerEligible
            ? package
            : null;

    /// <summary>Null, with nothing changed, only if there are no packages at all.</summary>
    public StorePackageSetting? PickNextFeaturedDeal()
    {
        StorePackageSetting[] packages = GameSettingsManager.Settings.StorePackages;
        if ((Choose(Array.FindAll(packages, IsCandidate)) ?? packages.Random()) is not { } package)
            return null;

        // On a new player's first day, the screen doesn't open by itself.
        if (GameState.CurrentFeaturedDeal is null)
            RestInterstitial();
        GameState.CurrentFeaturedDeal = package.Key;
        TimerManager.SetTimeLeft(TimerIds.FEATURED_DEAL, package.Duration);
        PopupController?.Find<PopupPackageDeal>()?.Hide();
        return package;
    }

    /// <summary>A player who has just seen the deal isn't shown it again unasked.</summary>
    public void RestInterstitial() =>
        TimerManager.SetTimeLeft(TimerIds.FEATURED_DEAL_INTERSTITIAL, DefaultSettings.PackageDealInterstitialCooldown);

    /// <summary>
    /// Waits until no screen is open, then opens the deal if it is due. Replaces any check that is still waiting.
    /// </summary>
    public void CheckToShowInterstitial()
    {
        interstitialCheck?.Stop();
        interstitialCheck = StartRoutine(ShowInterstitialIfDue());
    }

    public override void OnBootupCompleted()
    {
        isBooted = true;
        CheckToShowInterstitial();
    }

    public override void OnGameResumed() => CheckToShowInterstitial();

    protected override void OnUpdate()
    {
        if (!isBooted || GameStateOrNull is null || GameSettingsManager.Settings.StorePackages.Length == 0)
            return;
        if (FeaturedStorePackage is not { IsOverPurchaseLimit: false } || !TimerManager.IsTimerRunning(TimerIds.FEATURED_DEAL))
            PickNextFeaturedDeal();
    }

    private static bool IsCandidate(StorePackageSetting package) =>
        package is { FeatureInStore: true, IsOverPurchaseLimit: false }
        && package.Key != GameState.CurrentFeaturedDeal
        && GameState.FindLocationState(package.MinLocation) is { IsUnlocked: true }
        && (!package.PayingPlayersOnly || GameState.TotalPurchaseCount > 0);

    /// <summary>
    /// Picks one at random, but prefers the lowest positive order. If the one picked has a negative order, it stays.
    /// </summary>
    private static StorePackageSetting? Choose(StorePackageSetting[] candidates)
    {
        StorePackageSetting? choice = candidates.Random();
        foreach (StorePackageSetting candidate in candidates)
        {
            if (candidate.SortOrder > 0 && (choice?.SortOrder == 0 || choice?.SortOrder > candidate.SortOrder))
                choice = candidate;
        }

        return choice;
    }

    private IEnumerator<Wait> ShowInterstitialIfDue()
    {
        yield return Wait.RealSeconds(InterstitialPatience);
        yield return Wait.Until(static () => UnaskedOffers.AreWelcome);
        if (AdvertisedPackage is { } package
            && !TimerManager.IsTimerRunning(TimerIds.FEATURED_DEAL_INTERSTITIAL)
            && TimeManager.Time - PurchaseQuery.LastPurchaseTimestamp > DefaultSettings.PackageDealInterstitialPurchaseCooldown
            && UnaskedOffers.TryTakeTurn())
        {
            QuietMoment.NoteInvitation();
            PopupPackageDeal.Open(package, "Interstitial");
        }
    }
}
