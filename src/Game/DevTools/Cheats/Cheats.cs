namespace Greenstack.Game;

/// <summary>What a tester can do to balances, progress and time. All of it goes through the game's ordinary operations.</summary>
public sealed class Cheats : BaseNonComponent
{
    private const string Source = "cheat";

    /// <summary>What is added to an empty balance before it is multiplied.</summary>
    private const int Seed = 10;

    /// <summary>From here on a balance isn't multiplied, or a few taps would overflow it.</summary>
    private const int Plenty = 100_000_000;

    private static CountryState Country => GameState.CurrentCountryState;

    public static void AddCash()
    {
        if (Country.Cash <= 0)
            Country.AddCash(Seed);
        Country.AddCash(Country.Cash * 5);
    }

    public static void AddGems() => Multiply(() => GameState.Gems, 1.5, gems => GameState.AddGems(gems, arePaid: false, Source));

    public static void AddBuds() => Multiply(() => GameState.Tokins, 2, tokins => GameState.AddTokins(tokins, Source));

    public static void AddGoalPoints()
    {
        Multiply(() => GameState.GoalPointBalance, 2, points => GameState.AddGoalPoints(points, Source));
        PopupController.Visible<PopupGoals>()?.RefreshGoalReward(animate: true);
    }

    public static void SetCash(double count)
    {
        Country.DeductCash(Math.Ceiling(Country.Cash));
        Country.AddCash(count);
    }

    public static void SetGems(int count)
    {
        GameState.DeductGems(GameState.Gems, Source, Source);
        GameState.AddGems(count, arePaid: false, Source);
    }

    public static void SetTokins(int count)
    {
        GameState.DeductTokins(GameState.Tokins, Source);
        GameState.AddTokins(count, Source);
    }

    /// <summary>Level 1 is a shop that has never been renovated.</summary>
    public static void SetRenovationLevel(int count)
    {
        GameState.CurrentLocationState.PrestigeCount = Math.Max(0, count - 1);
        GameStateQuery.ClearPPSCache();
    }

    public static void SetReferralCount(int count) => GameState.TotalReferralCount = count;

    public static void ResetCurrency()
    {
        SetCash(0);
        GameState.DeductGems(GameState.Gems, "", "", analytics: false);
        GameState.DeductTokins(GameState.Tokins, "", analytics: false);
        GameState.CurrentLocationState.Dispensary.Balance = 0;
        GameState.CurrentLocationState.ProcessingRoom.Balance = 0;
        OverlayMessageManager.Instance?.Show("All Currencies Reset to 0");
    }

    /// <summary>
    /// Advances income and timers as an absence would. The clock stays the same, and so does everything
    /// that depends on the date.
    /// </summary>
    public static void SkipTime(double seconds)
    {
        PopupController.Instance?.Hide(nameof(PopupIdleIncome));
        GameState.SessionCount++;
        GameStateManager.AddSeconds(seconds, TimestepReason.Sync);
        OverlayMessageManager.Instance?.Show($"Time Travel: +{seconds.ToDuration().ToReadableString()}");
    }

    public static void SkipIntro() => GameSceneLoader.instance?.UnloadIntro();

    /// <summary>The cart, the customers and more wait for certain steps, so the step number must change too.</summary>
    public static void SkipTutorial()
    {
        GameState.CompleteMainTutorial();
        BaseGameTutorialController.Instance?.DisableTutorialController();
        OverlayMessageManager.Instance?.Show("Skipped Tutorial");
    }

    public static void FinishGoals()
    {
        foreach (GoalSlotState slot in MainGameGoalManager.Instance.AllGoalSlots)
            slot.GoalState?.HasHitTargetValue = true;
        PopupController.Visible<PopupGoals>()?.Refresh();
        foreach (GoalSlotState slot in TournamentGoalManager.Instance.AllGoalSlots)
            slot.GoalState?.HasHitTargetValue = true;
        PopupController.Visible<PopupTournament>()?.Refresh();
    }

    public static void IdleIncome() => PopupController.Required.Create<PopupIdleDetails>();

    private static void Multiply(Func<int> balance, double factor, Action<int> add)
    {
        if (balance() <= 0)
            add(Seed);
        if (balance() < Plenty)
            add((int)(balance() * factor));
    }
}
