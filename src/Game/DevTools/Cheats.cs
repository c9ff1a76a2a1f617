namespace Greenstack.Game;

/// <summary>What a tester can do to balances, managers and time. All of it goes through the game's ordinary operations.</summary>
public sealed class Cheats : BaseNonComponent
{
    private const string Source = "cheat";

    /// <summary>What an empty balance gets before it is multiplied.</summary>
    private const int Seed = 10;

    /// <summary>Few taps multiply a balance beyond what its type holds.</summary>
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

    public static void AddGoalPoints() =>
        Multiply(() => GameState.GoalPointBalance, 2, points => GameState.AddGoalPoints(points, Source));

    /// <summary>Gives every strain that the player has found the cards of one more level.</summary>
    public static void AddStrainCards() =>
        StrainStateQuery.Instance.UnlockedStrains.ForEach(strain => strain.AwardCards(strain.CardsRequiredForNextLevel, Source));

    public static void UnlockNextStrain() => StrainStateQuery.Instance.LockedStrains
        .Find(strain => strain.StrainSetting is { IsEventStrain: false })?.AwardCards(1, Source);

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

    public static void ResetCurrency()
    {
        SetCash(0);
        GameState.DeductGems(GameState.Gems, "", "", analytics: false);
        GameState.DeductTokins(GameState.Tokins, "", analytics: false);
        GameState.CurrentLocationState.Dispensary.Balance = 0;
        GameState.CurrentLocationState.ProcessingRoom.Balance = 0;
        OverlayMessageManager.Instance?.Show("All Currencies Reset to 0");
    }

    /// <summary>Moves income and timers as an absence would. The clock stays, so what goes by the date doesn't move.</summary>
    public static void SkipTime(double seconds)
    {
        PopupController.Instance?.Hide(nameof(PopupIdleIncome));
        GameState.SessionCount++;
        GameStateManager.AddSeconds(seconds, TimestepReason.Sync);
        OverlayMessageManager.Instance?.Show($"Time Travel: +{seconds.ToDuration().ToReadableString()}");
    }

    /// <summary>Lets the time pass for the servers too, so that dates move; the game learns of it as after an absence.</summary>
    public static void MoveServerClock(TimeSpan by)
    {
        Switchboard.Current.ServerClock?.Offset += by;
        World.Current.SetPaused(true);
        World.Current.SetPaused(false);
    }

    /// <summary>Gives every room that has none a manager, free of charge and ready to be called.</summary>
    public static void StaffRooms()
    {
        GrowLocationState location = GameState.CurrentLocationState;
        foreach (ManagerPost post in ManagerPost.AllAt(location).Where(post => post.AssignedManager is null))
        {
            ManagerLocationState? free = post.Candidates()
                .Find(candidate => ManagerBoostQuery.GetPlotGroupForGrowManager(location, candidate.ManagerId) is null);
            if (free is null)
                continue;

            free.ResetCooldown();
            post.Appoint(free);
        }
    }

    /// <summary>Gives every manager of the country the cards of one more level, or the first.</summary>
    public static void AddManagerCards()
    {
        foreach (ManagerSetting manager in GameSettingsManager.FindManagersForCountry())
        {
            ManagerState record = GameState.FindOrCreateManagerState(manager.Key);
            record.AwardCards(Math.Max(1, record.CardsRequiredForNextLevel), Source);
        }
    }

    private static void Multiply(Func<int> balance, double factor, Action<int> add)
    {
        if (balance() <= 0)
            add(Seed);
        if (balance() < Plenty)
            add((int)(balance() * factor));
    }
}
