namespace Greenstack.Balance;

/// <summary>
/// Plays a new game of the packaged design data on the real records, always saving up for the best next step.
/// It never taps, uses no ability, boost, crate or ad, and stays in the first country, so a keen person is faster.
/// </summary>
internal sealed class HeadlessPlayer : IDisposable
{
    private const double SecondsPerPurchase = 0.4;
    private const double LongestPause = 5;
    private const string BeachEvent = "event-beach";

    /// <summary>A wish is saved up for once that takes only this share of the time since the last fresh start.</summary>
    private const double Patience = 0.05;

    private readonly HeadlessGame game;
    private readonly GameState state;
    private readonly List<Shop> shops;

    public HeadlessPlayer(PlayStyle style)
    {
        game = new HeadlessGame(isLive: style == PlayStyle.Live);
        state = LiveState.Required;
        if (style == PlayStyle.Event)
            JoinEvent();
        string[] locations = style == PlayStyle.Travel ? Country.Setting?.Locations ?? [] : [state.CurrentLocationId];
        shops = [.. locations.Select(id => new Shop(state.FindOrCreateLocationState(id), Diary, style))];
    }

    public Diary Diary { get; } = new();

    private CountryState Country => state.CurrentCountryState;

    private IEnumerable<StrainState> StartingStrains => GameSettingsManager.Instance.Settings.Strains
        .Where(row => row.StartLevel > 0)
        .Select(row => state.FindOrCreateStrainState(row.Key));

    public void Play(TimeSpan time)
    {
        while (Diary.Now < time.TotalSeconds)
        {
            LevelStrains();
            Step? step = ChooseStep();
            if (step is null || step.Price > Country.Cash || !step.TryTake())
            {
                double wait = step is null ? LongestPause : (step.Price - Country.Cash) / Math.Max(1, Country.ProfitPerSecond);
                Pass(Math.Clamp(wait, SecondsPerPurchase, LongestPause));
                continue;
            }

            Diary.NotePurchase();
            GameStateQuery.Instance.ClearAllCaches();
            Pass(SecondsPerPurchase);
        }
    }

    /// <summary>What the player has to show for it, beside cash.</summary>
    public string Belongings()
    {
        IEnumerable<string> strains = StartingStrains.Select(strain => $"{strain.Key} {strain.Level}");
        return $"Left: {state.Gems} gems, {state.Tokins} Elixir, {StartingStrains.Sum(strain => strain.CurrentSeedsAvailable)} seeds; "
            + $"strain levels: {string.Join(", ", strains)}";
    }

    public void Dispose() => game.Dispose();

    private void JoinEvent()
    {
        GameSettingsManager.Instance.FindEvent(BeachEvent)!.EndTimestamp = long.MaxValue / 2;
        EventManager.Instance.StartAssignedStrainsEvent(BeachEvent);
        state.CurrentLocationId = BeachEvent;
        EventRewardGoalManager.Instance.AddGoalListeners();
    }

    private void NoteEventGoals()
    {
        foreach (EventRewardGoalState goal in EventManager.Instance.CurrentLocationEventState?.RewardGoalState ?? [])
        {
            if (goal.TryClear())
                Diary.Note($"goal {goal.RewardKey} {goal.RewardSetting?.TrophyName}", Country.ProfitPerSecond, isLandmark: true);
        }
    }

    private Step? ChooseStep()
    {
        double cash = Country.Cash;
        double income = Country.ProfitPerSecond;
        double withinReach = cash + (income * (Diary.Now - shops.Max(shop => shop.StartedOverAt)) * Patience);
        return shops.SelectMany(shop => shop.Wishes()).Where(wish => wish.Price <= withinReach).MinBy(wish => wish.Price)
            ?? shops.SelectMany(shop => shop.Investments()).MinBy(step => step.Delay(cash, income));
    }

    /// <summary>Spends the starting gems on cards for the strains in use, once the milestones have paid the tokins.</summary>
    private void LevelStrains()
    {
        GameSettingsManager design = GameSettingsManager.Instance;
        foreach (StrainState strain in StartingStrains)
        {
            if (strain is not { CurrentPlacementCount: > 0, StrainSetting: { } setting, NextLevelSettings: { } next }
                || next.TokinCost > state.Tokins)
                continue;

            int gems = (int)Math.Ceiling(next.CardsRequired * design.FindGemCostForStrainCard(setting));
            if (gems > state.Gems || !state.DeductGems(gems, "LazyCardPurchase", "LazyPurchase", false))
                continue;

            strain.AwardCards(next.CardsRequired, "LazyCardPurchase");
            strain.LevelUp();
            Diary.Note($"{setting.Key} level {strain.Level}", Country.ProfitPerSecond, isLandmark: false);
        }
    }

    private void Pass(double seconds)
    {
        Diary.Pass(seconds, shops[0].Bottleneck);
        (double cashBefore, double shown) = (Country.Cash, Country.ProfitPerSecond * seconds);
        game.Pass(seconds);
        foreach (Shop shop in shops)
            shop.CollectCash();
        Diary.NoteIncome(Country.Cash - cashBefore, shown);
        NoteEventGoals();
    }
}
