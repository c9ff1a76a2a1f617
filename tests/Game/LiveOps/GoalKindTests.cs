/*
 * Gives the player goals from the design data, performs the matching deed in a booted game and
 * checks that progress moves. The theory takes its kinds from the goal processors and runs all
 * rows of one kind in the same game, so what one row does is still there for the next. Do maps
 * each kind to its deed, with the small helpers below it for deeds of several steps. The other two
 * tests cover what must not count and when a goal may be offered.
 */
namespace Greenstack.Tests;

/// <summary>Every packaged goal, moved forward in the running game by doing what its title asks for.</summary>
public sealed class GoalKindTests
{
    private static GameState State => LiveState.Required;

    private static GrowLocationState Home => State.CurrentLocationState;

    private static GameSettings Design => GameSettingsManager.Instance.Settings;

    /// <summary>Every kind that is measured, so that a new kind must come with its row and its deed.</summary>
    public static TheoryData<string> Kinds => [.. GoalProcessors.Kinds];

    [Theory]
    [MemberData(nameof(Kinds))]
    public void EachKindOfGoalAdvancesWithItsTask(string kind)
    {
        using TestGame game = TestGame.Boot();
        GoalSetting[] rows = Array.FindAll(Design.Goals, row => row.GoalType == kind);
        // A kind that is measured but has no goal in the design data fails here, instead of
        // passing with nothing checked.
        Assert.NotEmpty(rows);
        // Ample cash and tokins, and a first table that is planted, let the deeds below succeed
        // without setting up their own means.
        Home.CountryState.AddCash(1e40);
        State.AddTokins(100_000, "test");
        Assert.True(GrowRoomController.Required.Plots[0].AssignStrain(Strain("emerald").StrainSetting!));
        foreach (GoalSetting row in rows)
        {
            GoalState goal = game.GiveGoal(row.GoalId).GoalState!;
            Assert.Equal(0, goal.ProgressDeltaFromStart);
            // The text must have no unfilled placeholder left in braces, nor a bare 1, which a
            // title should put in words. A number such as 10 passes.
            Assert.DoesNotMatch(@"[{}]|\b1\b", goal.Description);

            Do(game, row, goal);

            Assert.True(goal.ProgressDeltaFromStart >= 1, $"{row.GoalId} didn't move.");
        }
    }

    [Fact]
    public void OnlyCallsOfTheRightRoleCountAndArrivalsDoNot()
    {
        using TestGame game = TestGame.Boot();
        // Hired before the goals are given, so the hiring can't be part of what they count.
        ManagerLocationState packer = Home.Hire(Manager(row => row.Role == ManagerRoles.StockRoom).Key);
        GoalState anyCall = game.GiveGoal("call-managers", slotId: 1).GoalState!;
        GoalState growCall = game.GiveGoal("call-grow-managers", slotId: 2).GoalState!;

        packer.ActivateBoost();
        // Travelling away and back brings the shop up again with its boost active, and that must
        // not count as another call. The packer's one call counts for any role but not for the
        // grow room.
        game.TravelTo("2");
        game.TravelTo("1");
        game.Run(0.2);

        Assert.Equal((1, 0), (anyCall.Counter, growCall.Counter));
    }

    [Fact]
    public void ANewStrainIsAskedForOnlyWhileCratesCanHoldOne()
    {
        using TestGame game = TestGame.Boot();
        GoalSetting goal = Design.Goals.First(row => row.GoalId == "find-strain");
        // Meets the goal's demand for planted tables first, so that the strains alone decide the
        // answers below.
        for (int table = 1; table <= goal.MinRowCount; table++)
            Home.Plant(table, "amber");
        Assert.True(MainGameGoalManager.Instance.CanOffer(goal));

        // One card of each strain open at home leaves nothing new to find. Unlocking shop 2 then
        // makes further strains available, and the goal may be offered again.
        foreach (StrainSetting strain in Design.Strains.Where(row => row.IsHomeOpen))
            Strain(strain.Key).AwardCards(1, "test");
        Assert.False(MainGameGoalManager.Instance.CanOffer(goal));

        State.Unlocked("2");
        Assert.True(MainGameGoalManager.Instance.CanOffer(goal));
    }

    private static StrainState Strain(string key) => State.FindOrCreateStrainState(key);

    private static StrainState Strain(Func<StrainState, bool> fits) => State.AllStrains.Values.First(fits);

    /// <summary>
    /// Picks by the design row but returns the player's state, created if needed. The first fit
    /// wins, so different rows can get the same manager.
    /// </summary>
    private static ManagerState Manager(Func<ManagerSetting, bool> fits) =>
        State.FindOrCreateManagerState(Design.Managers.First(fits).Key);

    private static void Do(TestGame game, GoalSetting row, GoalState goal)
    {
        ReadOnlyList<PlotComponent> tables = GrowRoomController.Required.Plots;
        // Each arm only wraps its deed, so nothing happens until the chosen one is called. The arm
        // for gems must stand before the general one for spending. UnlockRow uses the second table
        // because the first is already planted, and the kinds that just wait rely on the running
        // game. A new kind without an arm fails with its name.
        Action deed = row.GoalType switch
        {
            GoalTypes.AdvisorCountry => () => State.FindOrCreateCountryState(row.GoalTarget).TryUnlock(),
            GoalTypes.AdvisorLocation => () => State.FindOrCreateLocationState(row.GoalTarget).TryUnlock(),
            GoalTypes.AdvisorPrestige or GoalTypes.RenovateLocation => () => Home.TryRenovate(),
            GoalTypes.AdvisorRow => () => Home.Plant(row.GoalTarget2Number, "amber"),
            GoalTypes.UpgradeRow => () => tables[0].PlotState.TryBuyLevels(1),
            GoalTypes.UpgradeRowMilestone => () => tables[0].PlotState.TryBuyLevels(25),
            GoalTypes.UnlockRow => () => PlantByHand(game, tables[1]),
            GoalTypes.EarnUSCash => () => game.RunUntil(() => goal.Counter > 0, frame: 0.1),
            GoalTypes.EarnCACash => () => State.FindOrCreateCountryState("2").AddCash(5),
            GoalTypes.CollectStrainCard => () => Strain(IsOfTargetRarity).AwardCards(1, "test"),
            GoalTypes.CollectManagerCard or GoalTypes.UnlockManager =>
                () => Manager(manager => manager.StartLevel == 0).AwardCards(1, "test"),
            GoalTypes.UnlockStrain => () => Strain(strain => !strain.IsUnlocked).AwardCards(1, "test"),
            GoalTypes.UpgradeStrain => () => LevelUp(Strain(strain => strain.IsUnlocked && IsOfTargetRarity(strain))),
            GoalTypes.UpgradeManager => () => LevelUp(Manager(manager => manager.StartLevel > 0)),
            GoalTypes.SpendCurrency when row.GoalTarget == "Gem" => () => DailyDealManager.Instance.TryBuyRotation(),
            GoalTypes.SpendCurrency => () => LevelUp(Strain("emerald")),
            GoalTypes.OpenCrate => () => PopupController.Required.Get<PopupCrateOpen>().OpenLootBox(CrateSkinType.Crate1),
            GoalTypes.ClaimFreeCrate => () => game.RunUntil(() => FreeCrate.TryClaim(), atMostSeconds: 900, frame: 1),
            GoalTypes.ClaimDailyDeal => () => game.RunUntil(() =>
                DailyDealManager.Instance.GetSlotStateList()
                    .Any(slot => DailyDealManager.Instance.Claim(slot) == DailyDealClaim.Claimed)),
            GoalTypes.WatchAd => () => WatchVideo(game),
            GoalTypes.Replant => () => tables[0].ReplantStrain(Strain("amber").StrainSetting!),
            GoalTypes.UnlockRoom => () => BuildRoom(),
            GoalTypes.ActivatedManager => () => Call(row.GoalTarget),
            GoalTypes.TapPlants => () => TapBud(game, tables[0], goal.Data),
            _ => () => Assert.Fail($"What moves {row.GoalType}?"),
        };
        deed();

        // A target of "Any" accepts every strain; otherwise the rarity's name must equal the
        // target exactly.
        bool IsOfTargetRarity(StrainState strain) =>
            row.GoalTarget is "Any" || row.GoalTarget == $"{strain.StrainSetting!.Rarity}";
    }

    private static void LevelUp(StrainState strain)
    {
        // Awards the number of cards that the next level needs, so the level-up works at whatever
        // level earlier rows have left the strain.
        strain.AwardCards(strain.CardsRequiredForNextLevel, "test");
        strain.LevelUp();
    }

    private static void LevelUp(ManagerState manager)
    {
        manager.AwardCards(manager.CardsRequiredForNextLevel, "test");
        manager.LevelUp();
    }

    private static void PlantByHand(TestGame game, PlotComponent table)
    {
        // Goes through the table's own button and the picker, as a player would, and takes the
        // first strain listed.
        table.PBB.ButtonClicked();
        game.Run(0.5);
        game.World.Tap(PopupController.Required.Owner.FindBelow<PickStrainListItem>()!.Owner.FindBelow<Button>()!);
    }

    private static void WatchVideo(TestGame game)
    {
        // The callback is empty because the goal has to count the video itself, whatever the
        // reward is.
        AdManager.Instance.ShowRewardedVideo(AdPlacements.DoubleProfit, _ => { });
        game.Run(0.5);
        game.WatchVideo();
    }

    private static void BuildRoom()
    {
        // Plants table after table until the shop allows an expansion, which may be at once. The
        // timers are then moved on by 86,400, so the building time passes without running the game
        // through it.
        for (int table = 1; !Home.IsExpansionAvailable; table++)
            Home.Plant(table, "amber");
        Home.TryStartExpansion();
        TimerManager.Instance.AdvanceTimers(86_400);
        Home.FinishExpansion();
    }

    private static void Call(string role)
    {
        ManagerLocationState slot = Home.Hire(Manager(row => role is "Any" || role == $"{row.Role}").Key);
        // An earlier row may have called the same manager in this game, and a cooldown left from
        // that would block the boost.
        slot.ResetCooldown();
        slot.ActivateBoost();
    }

    private static void TapBud(TestGame game, PlotComponent table, string strainKey)
    {
        // The goal names its strain in its data, so that strain is planted first. After a second
        // of play the tap lands at the centre of the table's area, offset from the table's point
        // on the screen.
        table.ReplantStrain(Strain(strainKey).StrainSetting!);
        game.Run(1);
        game.World.TapAt(DooberOrigin.ScreenPointOf(table.Owner) + TableLayout.Area.Center);
    }
}
