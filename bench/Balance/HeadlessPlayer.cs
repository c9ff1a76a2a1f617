namespace Greenstack.Balance;

/// <summary>
/// Plays a new game through the game's own operations, one thing at a time, each of which takes its <see cref="Effort"/>. It
/// never taps workers or buds, and never pays gems to skip a wait.
/// </summary>
internal sealed class HeadlessPlayer : IDisposable
{
    private const double Hour = 3600;
    private const double FirstEvening = 2 * Hour;
    private const double SittingLength = 600;
    private const double FirstSittingAt = 8 * Hour;
    private const double LastSittingAt = 22 * Hour;

    // The most time that each gets in a sitting. The rest goes to the newest country.
    private const double ErrandSeconds = 100;
    private const double EventSeconds = 180;
    private const double OldCountrySeconds = 110;

    /// <summary>
    /// This many screens open by themselves in a sitting: the day's package, an event's offer, a strain or a cup.
    /// </summary>
    private const int UnaskedScreens = 2;

    /// <summary>Nobody travels to a country for less time than this.</summary>
    private const double ShortestCall = 50;

    private readonly HeadlessGame game;
    private readonly Habits habits;
    private readonly Errands errands;
    private readonly Contests contests;
    private int oldCountryCalls;

    public HeadlessPlayer(Habits habits, int seed = 1)
    {
        this.habits = habits;
        game = new HeadlessGame(habits.IsLive, seed);
        Diary = new Diary(game);
        GameEvents.OnGemsAdded.Add(gems => Diary.GemsEarned += gems);
        errands = new Errands(game, Diary, habits);
        contests = new Contests(game, Diary);
    }

    public Diary Diary { get; }

    private static GameState State => LiveState.Required;

    private static CollectibleState[] Collection => [.. State.AllStrains.Values, .. State.AllManagers.Values];

    private static CountryState[] OwnedCountries =>
        [.. State.AllCountriesState.Values.Where(country => country is { IsUnlocked: true, IsEvent: false }).OrderBy(Order)];

    /// <summary>Plays the first evening, and then that many days of sittings.</summary>
    public void PlayDays(int days)
    {
        PlayFirstEvening();
        for (int day = 1; day <= days; day++)
            PlayDay(day);
        Diary.Collection.AddRange(Collection.Where(each => each.IsUnlocked)
            .Select(each => $"{each.Key} {each.Level} ({each.CardCount} of {each.CardsRequiredForNextLevel})"));
    }

    public void PlayFirstEvening()
    {
        PlayOn(TimeSpan.FromSeconds(FirstEvening));
        NoteEvening(1);
    }

    /// <param name="day">How many days after the first evening.</param>
    public void PlayDay(int day)
    {
        double between = (LastSittingAt - FirstSittingAt) / Math.Max(1, habits.SittingsPerDay - 1);
        for (int i = 0; i < habits.SittingsPerDay; i++)
        {
            game.StayAwayUntil((day * HeadlessGame.Day) + FirstSittingAt + (i * between));
            if (i == 0)
                game.FetchCalendar();
            Sit();
        }

        NoteEvening(day + 1);
    }

    /// <summary>Plays without a break, and only in the towns.</summary>
    public void PlayOn(TimeSpan time)
    {
        Diary.NoteSitting();
        double end = game.Played + time.TotalSeconds;
        var visit = new Visit(game, Diary, habits, State.CurrentCountryState, end);
        visit.Shop(whileWaiting: () =>
        {
            if (habits.WatchesVideos)
                visit.BoostByVideo(SittingLength);
            if (habits.UsesExtras)
                contests.Settle();
            return TryErrandOrBoost();
        });
    }

    public void Dispose() => game.Dispose();

    private static int Order(CountryState country) =>
        Array.FindIndex(GameSettingsManager.Instance.Settings.Countries, row => row.Id == country.CountryId);

    private void Sit()
    {
        Diary.NoteSitting();
        double end = game.Played + SittingLength;
        CountryState[] countries = OwnedCountries;
        Visit VisitTo(CountryState country, double seconds) =>
            new(game, Diary, habits, country, Math.Min(end, game.Played + seconds));

        VisitTo(State.CurrentCountryState, 0).BeWelcomed();
        game.Pass(Effort.Screen * UnaskedScreens);
        if (habits.UsesExtras)
            contests.Settle();
        errands.RunUntil(game.Played + ErrandSeconds);

        if (habits.UsesExtras && contests.JoinOrResumeEvent() is { } venue)
            Call(VisitTo(venue, EventSeconds), isBoosted: true);

        // The older countries take turns; where there is little to do, the next gets the rest of the time.
        double oldEnd = game.Played + OldCountrySeconds;
        for (int left = countries.Length - 1; left > 0 && oldEnd - game.Played > ShortestCall; left--)
            Call(VisitTo(countries[oldCountryCalls++ % (countries.Length - 1)], oldEnd - game.Played), isBoosted: false);

        Call(VisitTo(countries[^1], SittingLength), isBoosted: true, whileWaiting: TryErrandOrBoost);
    }

    private void Call(Visit visit, bool isBoosted, Func<bool>? whileWaiting = null)
    {
        visit.Arrive();
        if (isBoosted && habits.WatchesVideos)
            visit.BoostByVideo(3 * Hour);
        visit.Shop(whileWaiting);
    }

    private bool TryErrandOrBoost() => errands.TryOne() || errands.TryUseBoost();

    private void NoteEvening(int day)
    {
        IEnumerable<string> towns = State.AllNonEventLocationState.Where(town => town.IsUnlocked).OrderBy(town => town.LocationId)
            .Select(town => $"{town.AssignedPlotCount}/{town.PrestigeCount}");
        StrainStateQuery strains = StrainStateQuery.Instance;
        Diary.Evenings.Add($"day {day,2}: {State.CurrentCountryState.BaseProfitPerSecond,7:0.0e0}/s, {State.Gems,3} gems, "
            + $"{State.Tokins,5} Elixir, {strains.TotalStrainsUnlocked,2} strains, "
            + $"{Collection.Sum(each => each.Level),3} levels, "
            + $"{strains.TotalSeedsAvailable,3} of {strains.MaxSeedsAvailable,3} seeds free; "
            + $"tables/renovations {string.Join(' ', towns)}");
    }
}
