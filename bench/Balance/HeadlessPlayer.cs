namespace Greenstack.Balance;

/// <summary>
/// Plays a new game of the packaged design data on the real records, always saving up for the best next step.
/// Income is that of the economy step. It never taps, uses no ability, boost, crate or ad, and stays in the first
/// country, so a keen person is faster.
/// </summary>
internal sealed class HeadlessPlayer : IDisposable
{
    private const double SecondsPerPurchase = 0.4;
    private const double LongestPause = 5;

    /// <summary>A wish is saved up for once that takes only this share of the time since the last fresh start.</summary>
    private const double Patience = 0.05;

    private readonly World world = new();
    private readonly GameState state;
    private readonly List<Shop> shops;

    public HeadlessPlayer(bool staysHome)
    {
        World.Provide<ILogSink>(new QuietLog());
        World.Provide(new AppSettings { Offline = true, SkipTutorial = true });
        World.Provide(new Web(new NoNetwork()));
        world.Root.AddChild(ManagerRoot.Build());
        world.Step(0);
        GameStateManager.Instance.EnableConstantUpdate = true;

        state = LiveState.Required;
        string[] locations = staysHome ? [state.CurrentLocationId] : state.CurrentCountryState.Setting?.Locations ?? [];
        shops = [.. locations.Select(id => new Shop(state.FindOrCreateLocationState(id), Diary))];
    }

    public Diary Diary { get; } = new();

    private CountryState Country => state.CurrentCountryState;

    public void Play(TimeSpan time)
    {
        while (Diary.Now < time.TotalSeconds)
        {
            LevelStrains();
            Step? step = ChooseStep();
            if (step is null || step.Price > Country.Cash || !Country.DeductCash(step.Price))
            {
                double wait = step is null ? LongestPause : (step.Price - Country.Cash) / Math.Max(1, Country.ProfitPerSecond);
                Pass(Math.Clamp(wait, SecondsPerPurchase, LongestPause));
                continue;
            }

            step.Take();
            Diary.NotePurchase();
            GameStateQuery.Instance.ClearAllCaches();
            Pass(SecondsPerPurchase);
        }
    }

    public void Dispose() => world.Dispose();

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
        foreach (StrainSetting setting in design.Settings.Strains.Where(row => row.StartLevel > 0))
        {
            StrainState strain = state.FindOrCreateStrainState(setting.Key);
            if (strain.CurrentPlacementCount == 0 || strain.NextLevelSettings is not { } next || next.TokinCost > state.Tokins)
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
        GameStateManager.Instance.AddSeconds(seconds, TimestepReason.Ticks);
        foreach (Shop shop in shops)
            shop.CollectCash();
    }

    private sealed class NoNetwork : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
            throw new HttpRequestException("The headless player plays offline.");
    }

    private sealed class QuietLog : ILogSink
    {
        public void Write(LogLevel level, string message)
        {
            if (level == LogLevel.Error)
                Console.Error.WriteLine($"{level}: {message}");
        }
    }
}
