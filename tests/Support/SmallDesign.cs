/*
 * Builds a complete set of design tables in code, so tests can predict costs and rates by simple
 * arithmetic. Build derives location ids from a count, groups them into countries, and has the
 * private helpers fill one table each. The tables refer to one another by string keys, such as
 * location ids, strain keys and manager keys, so a key must change everywhere at once. Each call
 * to Build makes new objects, so a test may change its rows without affecting another design.
 */
namespace Greenstack.Tests;

/// <summary>
/// Design data in round numbers, the same at every location. With one plot of <see cref="Basic"/> at level 1 the grow room
/// makes 2 a second, the cart carries 4 and the dispensary sells 7; each rate grows in step with its level.
/// </summary>
public static class SmallDesign
{
    /// <summary>A common strain that a new player owns, with 4 seeds.</summary>
    public const string Basic = "basic";

    /// <summary>A rare strain, three times as good, locked at the start.</summary>
    public const string Fine = "fine";

    // A manager for each room. Their abilities double the room's rate for 60 seconds and rest for 300.
    public const string Grower = "grower";
    public const string Packer = "packer";
    /// <summary>
    /// Starts at level 0, while the other two managers start at level 1.
    /// </summary>
    public const string Seller = "seller";

    /// <summary>An event that never ends, balanced like location "2".</summary>
    public const string Event = "event1";

    /// <summary>Locations "1", "2" and so on, three to a country, and the event's.</summary>
    public static GameSettings Build(int locations = 4, int rooms = 3)
    {
        string[] ids = [.. Enumerable.Range(1, locations).Select(number => $"{number}")];
        // With the default 4 locations, country "1" gets "1", "2" and "3", and country "2" gets
        // only "4". The event comes last, as a country whose single location has the same id.
        CountrySetting[] countries = [.. ids.Chunk(3).Select((own, i) => Country($"{i + 1}", own)), Country(Event, [Event])];
        // The event's location isn't in ids, so IndexOf gives it order -1, and it gets no curves
        // or renovations of its own; its event row names location "2" for balance instead. The end
        // time is half of the largest long, which leaves room to add to it without overflow.
        return new GameSettings
        {
            SettingID = "small",
            Defaults = Defaults(),
            Countries = countries,
            LocationSettings =
                [.. countries.SelectMany(c => c.Locations, (c, id) => Location(id, c.Id, Array.IndexOf(ids, id), rooms))],
            Curves = ids.SelectMany(Curves).ToDictionary(),
            LocationPrestige = ids.ToDictionary(id => id, _ => Renovations()),
            Strains = [Strain(Basic, RarityLevels.Common, startLevel: 1), Strain(Fine, RarityLevels.Rare, startLevel: 0)],
            StrainProperties = [.. Yields(Basic, 1), .. Yields(Fine, 3)],
            StrainLevelSettings = [.. StrainLevels(RarityLevels.Common), .. StrainLevels(RarityLevels.Rare)],
            Managers =
            [
                Manager(Grower, ManagerRoles.GrowRoom, startLevel: 1),
                Manager(Packer, ManagerRoles.StockRoom, startLevel: 1),
                Manager(Seller, ManagerRoles.Dispensary, startLevel: 0),
            ],
            ManagerLevels = PerLevel(level => new ManagerLevelSettings { Level = level, CardsRequired = 5, TokinCost = 99.7 }),
            ManagerUpgrades =
            [
                .. Abilities(Grower, BoosterTypes.Profit),
                .. Abilities(Packer, BoosterTypes.Production),
                .. Abilities(Seller, BoosterTypes.Profit),
            ],
            Events = [new EventSetting { Key = Event, LocationBalanceId = "2", EndTimestamp = long.MaxValue / 2 }],
            FreeChestSchedule = [new() { CooldownTime = 600, IsOneTime = true }, new() { Index = 1, CooldownTime = 14_400 }],
            TimeSkipCosts = [new() { Key = "all", MinSeconds = 60, MaxSeconds = 3600, MinGemTarget = 1, MaxGemTarget = 30 }],
        };
    }

    public static Booster Boost(BoosterTypes type, float effect) => new() { BoosterType = type, BoosterEffect = effect };

    /// <summary>
    /// Times are in seconds: idle income is capped at 30 * 86,400 = 2,592,000, which is 30 days,
    /// and the ad boost at 14,400, which is 4 hours.
    /// </summary>
    private static DefaultSettings Defaults() => new()
    {
        MaxTimeDeltaFromUpdate = 5,
        MaxSecondsIdleIncome = 30 * 86_400,
        LocalSaveInterval = 60,
        WalkTimeBetweenPlants = 1,
        StrainBaseProfit = 10,
        CartSpeedBase = 100,
        CartSpeedBack = 100,
        CartMaxSpeed = 1000,
        CartDistancePerPlot = 50,
        CartDistancePerRoom = 100,
        LoadTime = 1,
        UnloadTime = 1,
        UnloadAfterLastTable = true,
        ProcessingDurationBase = 2,
        DispensaryCustomerRate = 0.5f,
        DispensaryTransactionTime = 0.5f,
        DispensaryBaseCustomerSpeed = 200,
        GrowRoomMaxTouchesPerSecond = 10,
        AdViewMultiplierBoost = 2,
        AdViewMultiplierBoostMaxTime = 14_400,
        BalancedIdleRatio = 3,
        AutoSortRatio = 1.1,
        FriendProfitBoost = 5,
        GemCostPerLazyTokin = 10,
        LazyPurchaseMaxSeconds = 3600,
    };

    /// <summary>
    /// All countries, the event's included, share these milestones. Level 25 of a plot is the one
    /// that carries two boosts.
    /// </summary>
    private static CountrySetting Country(string id, string[] locations) => new()
    {
        Id = id,
        Locations = locations,
        PlotMilestones =
        [
            new() { Level = 10, Boost = Boost(BoosterTypes.Production, 2) },
            new() { Level = 25, Boost = Boost(BoosterTypes.AddWorker, 1), Boost2 = Boost(BoosterTypes.Duration, 0.25f) },
            new() { Level = 50, Boost = Boost(BoosterTypes.Production, 3) },
        ],
        ProcessingMilestones = RoomMilestones(),
        DispensaryMilestones = RoomMilestones(),
    };

    /// <summary>
    /// The level 1 row has no boost, so code that reads these rows must cope with a null one.
    /// </summary>
    private static MilestoneSetting[] RoomMilestones() =>
    [
        new() { Level = 1 },
        new() { Level = 10, Boost = Boost(BoosterTypes.Production, 2) },
        new() { Level = 25, Boost = Boost(BoosterTypes.Profit, 2) },
    ];

    /// <summary>
    /// Each room holds 5 plots, numbered through the whole location: with 3 rooms the groups start
    /// at index 1, 6 and 11, and the plots run from 1 to 15. Group size, start index and plot count
    /// must change together. The first room and the first plot are free; plot 6 costs 5,000.
    /// Math.Max turns the event's order of -1 into an unlock cost of 0, the same as location "1",
    /// while location "2" costs 1,000,000.
    /// </summary>
    private static LocationGameSettings Location(string id, string countryId, int order, int rooms) => new()
    {
        LocationId = id,
        CountryId = countryId,
        Order = order,
        UnlockCost = Math.Max(0, order) * 1e6,
        ManagerCostMultiplier = 2,
        TokinsPerMilestone = 5,
        PlotGroups = [.. Enumerable.Range(0, rooms).Select(room => new PlotGroupSetting
        {
            PlotGroupId = $"{id}g{room + 1}",
            LocationId = id,
            Index = room * 5 + 1,
            PlotCount = 5,
            Cost = room * 50,
            TimeCost = room * 60,
            LocationUnlockReq = id,
            RenoUnlockReq = 1,
        })],
        Plots = [.. Enumerable.Range(1, rooms * 5).Select(index => new PlotSetting
        {
            Key = PlotSetting.KeyOf(id, index),
            LocationId = id,
            Index = index,
            UnlockCost = (index - 1) * 1000,
            InitialPrice = 100,
            PriceMultipler = 2,
            InitialProfit = 10,
        })],
    };

    /// <summary>
    /// The location id at the end of each key keeps the keys distinct when Build merges all
    /// locations into one dictionary, which would throw on a duplicate.
    /// </summary>
    private static Dictionary<string, List<CurveSetting>> Curves(string id) => new()
    {
        ["bottlingProduction_" + id] = TimesLevel(20),
        ["bottlingLevel_" + id] = TimesLevel(10),
        ["dispensaryProfit_" + id] = TimesLevel(14),
        ["dispensaryLevel_" + id] = TimesLevel(20),
    };

    /// <summary>
    /// A single segment covers levels 1 to 1000, with the factor as its slope.
    /// </summary>
    private static List<CurveSetting> TimesLevel(double factor) =>
        [new() { xMin = 1, xMax = 1000, CurveType = CurveType.Linear, m = factor }];

    /// <summary>
    /// Row 0 is the state before any renovation, with neutral multipliers and no cost. Only one
    /// renovation follows.
    /// </summary>
    private static List<LocationPrestigeSetting> Renovations() =>
    [
        new() { Number = 0, Multiplier = 1, ManagerCostMultiplier = 1 },
        new() { Number = 1, Cost = 5e6, Multiplier = 1.5, ManagerCostMultiplier = 1.5 },
    ];

    private static StrainSetting Strain(string key, RarityLevels rarity, int startLevel) =>
        new() { Key = key, LocationId = "1", Rarity = rarity, StartLevel = startLevel, Duration = 4 };

    /// <summary>
    /// The multiplier is factor times level: 1, 2, 3 for the basic strain and 3, 6, 9 for the fine
    /// one. Duration repeats the 4 set in Strain.
    /// </summary>
    private static StrainPropertySetting[] Yields(string key, double factor) => PerLevel(
        level => new StrainPropertySetting { StrainKey = key, Level = level, Duration = 4, ProfitMultiplier = factor * level });

    /// <summary>
    /// Placement limits come to 4, 8 and 12, while cards and cost stay the same at each level.
    /// </summary>
    private static StrainLevelSettings[] StrainLevels(RarityLevels rarity) => PerLevel(level => new StrainLevelSettings
    {
        Rarity = rarity,
        Level = level,
        CardsRequired = 10,
        TokinCost = 50.9,
        PlacementLimit = 4 * level,
    });

    private static ManagerSetting Manager(string key, ManagerRoles role, int startLevel) =>
        new() { Key = key, Name = key, Role = role, StartLevel = startLevel, Cost = 1000, CountryId = "1" };

    /// <summary>
    /// The effect is one more than the level, so 2, 3 and 4; duration and cooldown don't change.
    /// </summary>
    private static ManagerUpgradeSettings[] Abilities(string key, BoosterTypes type) =>
        PerLevel(level => new ManagerUpgradeSettings
        {
            ManagerId = key,
            Level = level,
            Duration = 60,
            Cooldown = 300,
            Boost = Boost(type, level + 1),
        });

    /// <summary>
    /// Calls the function once per level, so each row is its own object. Level 1 must stay first:
    /// RulesTest.GiveAbility changes the first row it finds for a manager and relies on that being
    /// level 1.
    /// </summary>
    private static T[] PerLevel<T>(Func<int, T> row) => [row(1), row(2), row(3)];
}
