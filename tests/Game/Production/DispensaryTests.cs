/*
 * Checks the shop's sales and the way its counter, jars and line of customers look. A test sets
 * stock, level or multiplier on the location's saved record, lets the simulated game run for some
 * seconds, and then compares cash, remaining stock or the customers present. The record outlives
 * the scene, while the controller belongs to the scene that is shown, so tests that travel or
 * arrive again change one and keep the other. Stock turns into cash one for one unless a boost
 * applies, which is why many checks add the two up.
 */
using CustomerState = Greenstack.Game.CustomerController.CustomerState;

namespace Greenstack.Tests;

public sealed class DispensaryTests : GrowRoomTest
{
    private const string Seller = "manager-05";

    /// <summary>
    /// Looked up on each use, so that after travelling or arriving again a test reads the
    /// dispensary of the present scene and not one it held before.
    /// </summary>
    private static DispensaryController Shop => GameScene.Required.Dispensary;

    private DispensaryState Record => Home.Dispensary;

    private double Cash => Home.CountryState.Cash;

    [Theory]
    [InlineData(1, TestGame.Frame, false)]
    [InlineData(1, 1 / 3.0, false)]
    [InlineData(60, 0.1, false)]
    [InlineData(120, 0.1, false)]
    [InlineData(200, 1 / 3.0, false)]
    [InlineData(1, 1 / 3.0, true)]
    [InlineData(60, 0.1, true)]
    [InlineData(200, TestGame.Frame, true)]
    [InlineData(200, 1 / 3.0, true)]
    public void WithStockEnoughItEarnsWhatTheFormulaSays(int level, double frame, bool isRush)
    {
        // Levels count from 1, so the case for level 1 adds none.
        Record.AddLevels(level - 1);
        if (isRush)
            StartAbility(Seller, BoosterTypes.CustomerRate, 2);
        // A thousand portions, so that stock does not run short during the 88 seconds played.
        double stock = Record.Balance = Record.NimbaraSoldPerSale * 1000;
        // These eight seconds are left out of the measurement, because the first customers still
        // have to walk in.
        Game.Run(8, frame);
        double before = Cash;

        Game.Run(80, frame);

        // The measured rate is divided by the reckoned one. It may be 4 percent off, since 80
        // seconds need not hold a whole number of sales.
        Assert.InRange((Cash - before) / 80 / Record.ProfitPerSecond, 0.96, 1.04);
        // Whatever left the stock must have become cash. The sum is divided by the first stock so
        // that nine decimals mean the same at level 1 and at level 200.
        Assert.Equal(1, (Cash + Record.Balance) / stock, precision: 9);
    }

    [Fact]
    public void TheJarsHoldOnlyWhatGrowsAtThisLocation()
    {
        PlantTables(1);
        Assert.Equal([Strain("emerald").BudSprite], BudsInJars());

        Table(1).ReplantStrain(Strain("amber"));
        Assert.Equal([Strain("amber").BudSprite], BudsInJars());

        Game.TravelTo("2");
        // Nothing is planted at location 2, so its jars have no sprite. The one null stands for
        // all jars after Distinct; a shop without jars would give an empty list and fail.
        Assert.Equal([null], BudsInJars());

        static IEnumerable<Sprite?> BudsInJars() =>
            Shop.Owner.FindAllBelow<DispensaryDisplayItem>().Select(jar => jar.BudSprite).Distinct();
    }

    [Theory]
    [InlineData(0.5, 0, false, 0, 0.5)]
    [InlineData(3, 0, false, 3, 0)]
    [InlineData(130, 0, false, 100, 30)]
    [InlineData(130, 4, true, 240, 30)]
    public void ACustomerBuysOnePortionAtMost(double stock, int friends, bool hasOffer, double cash, double left)
    {
        // Makes one portion exactly 100. A stock of 130 then sells 100 and leaves 30, a stock of 3
        // sells out, and 0.5 is too little to sell at all.
        Record.ProfitMultiplier = 100 / Record.BaseNimbaraSoldPerSale;
        Record.Balance = stock;
        Defaults.FriendProfitBoost = 5;
        Game.Services.Backend.Players.Fail = true; // Otherwise its list of friends would replace this one.
        Game.State.Friends = [.. Enumerable.Range(0, friends).Select(_ => new FriendState())];
        Game.State.HasPurchasedPermanentProfitMult = hasOffer;

        Game.RunUntil(() => Shop.NextCustomer is { IsPurchasing: true });
        // The tenth of a second carries the run past the end of the purchase, yet not to the end
        // of another one.
        Game.Run(Record.TransactionTime + 0.1);

        // In the last case 100 leave the stock but 240 come in: four friends at 5 percent make
        // 1.2, and the purchased multiplier doubles that. Boosts raise the cash and not the amount
        // taken.
        Assert.Equal((cash, left), (Math.Round(Cash, 6), Math.Round(Record.Balance, 6)));
    }

    [Fact]
    public void AMissingProfitCurveCostsNeitherCashNorStock()
    {
        Home.AddCash(50);
        Record.Balance = 10;
        GameSettingsManager.Instance.Settings.Curves.Remove("dispensaryProfit_1");
        // Makes sure the case is real: without its curve the portion is negative, and a sale of
        // that size would take cash away and add stock.
        Assert.True(Record.NimbaraSoldPerSale < 0);

        Game.Run(10, frame: 0.1);

        Assert.Equal((50, 10), (Cash, Record.Balance));
    }

    /// <summary>
    /// Each of the first three cases lacks one condition: the tutorial step, the stock or the
    /// manager. Half a unit of stock is enough to draw a line, although it is too little to sell.
    /// </summary>
    [Theory]
    [InlineData(4, true, 0.5, 0)]
    [InlineData(5, true, 0, 0)]
    [InlineData(5, false, 0.5, 1)]
    [InlineData(5, true, 0.5, 31)]
    public void TheFirstLineDependsOnTheTutorialTheManagerAndTheStock(int tutorialStep, bool isManaged, double crumbs, int length)
    {
        Record.Balance = crumbs;
        Game.State.TutorialStepNumber = tutorialStep;
        if (isManaged)
            Home.Hire(Seller);

        Game.Run(120, frame: 0.25);

        Assert.Equal((length, 0), (Shop.Customers.Count, Shop.Extras.People.Count));
        // Pairs each of the first customers with the one behind, who must stand more than 50
        // further right. An empty line or a single customer gives no pairs and passes.
        Assert.All(
            Shop.Customers.Take(4).Zip(Shop.Customers.Skip(1)),
            pair => Assert.True(pair.Second.Owner.X - pair.First.Owner.X > 50));
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(200, false)]
    [InlineData(60, true)]
    public void AShortLineMovesUpWithoutJumpingOrCrowding(int level, bool isManaged)
    {
        Record.AddLevels(level - 1);
        Record.Balance = Record.NimbaraSoldPerSale * 1000;
        if (isManaged)
            Home.Hire(Seller);
        Game.Run(8);
        Dictionary<CustomerController, Vector2> before = [];

        for (int frame = 0; frame < 900; frame++)
        {
            Game.Step();
            // The extras stand behind the waiting customers, so joining the two lists in this
            // order lets the spacing check also cover the place where they meet.
            CustomerController[] line = [.. Shop.Customers.Where(one => one.IsWaitingInLine), .. Shop.Extras.People];
            Assert.InRange(line.Length, 2, 3);
            Assert.All(line.Zip(line.Skip(1)), pair => Assert.True(pair.Second.Owner.X - pair.First.Owner.X > 50));
            // Someone who has just joined has no earlier position and is skipped. The others may
            // move as far as their walking speed allows in one frame, with 10 percent to spare.
            Assert.All(
                line.Where(before.ContainsKey),
                one => Assert.True(Vector2.Distance(before[one], one.Owner.Position) < one.WalkSpeed * TestGame.Frame * 1.1));
            before = line.ToDictionary(one => one, one => one.Owner.Position);
        }
    }

    [Theory]
    [InlineData(TestGame.Frame)]
    [InlineData(0.1)]
    public void ATapCallsACustomerHurriesTheWalkAndEndsThePurchase(double frame)
    {
        PlantTables(1);
        Record.Balance = 1000;
        Tap();
        // No frame has run since the tap, so the customer must have been called by the tap itself.
        CustomerController customer = Assert.Single(Shop.Customers);
        Game.Run(0.5, frame);

        (float start, double then) = (customer.Owner.X, FrameTime.Now);
        Tap();
        Game.Run(0.4, frame);
        // Turns the distance walked into the seconds it takes at normal speed and subtracts the
        // seconds that really passed. What remains is the time the second tap saved.
        double secondsGained = ((start - customer.Owner.X) / Record.WalkSpeed) - (FrameTime.Now - then);
        Assert.InRange(secondsGained, 0.08, 0.16);
        Assert.Single(Shop.Customers);

        Game.RunUntil(() => customer.IsPurchasing);
        Tap();
        // Again no frame runs after the tap, so the sale must be complete when the tap returns.
        Assert.Equal(Record.NimbaraSoldPerSale, Cash);
        Assert.Contains("Customer-Tap", Game.Sound.Played);
    }

    [Fact]
    public void LeavingInTheMiddleOfAPurchaseSellsNothingAndTheNextCustomerStartsAfresh()
    {
        Record.Balance = 1000;
        Game.RunUntil(() => Shop.NextCustomer is { PurchaseProgress: > 0.8f });
        // Remembered from before the arrival, to show below that the same customer objects are
        // used again. Their old state and progress must therefore be reset.
        CustomerController[] present = [.. Shop.Customers, .. Shop.Extras.People];

        Arrive();
        Assert.Empty(Shop.Customers);
        Game.RunUntil(() => Shop.NextCustomer is not null);

        CustomerController first = Shop.Customers[0];
        Assert.Contains(first, present);
        Assert.Equal((CustomerState.Walking, 0f), (first.GetState(), first.PurchaseProgress));
        Assert.Equal((0, 1000), (Cash, Record.Balance));
    }

    [Theory]
    [InlineData(LootDropTypes.Gems, 0, 14, 0)]
    [InlineData(LootDropTypes.Buds, 0, 0, 14)]
    [InlineData(LootDropTypes.Cash, 14, 0, 0)]
    public void EachVIPTipsOnceWhenPaying(LootDropTypes type, double cash, int gems, int tokins)
    {
        // The unknown card outweighs the tip 1000 to 1. Two tips of exactly 7, which make 14, come
        // out only if the draw passes over an entry whose strain does not exist.
        GameSettingsManager.Instance.Settings.LootTables =
        [
            new() { TableId = "vip_customer", EntryId = "tip", DropType = type, QuantityMin = 7, QuantityMax = 7, Weight = 1 },
            new() { TableId = "vip_customer", EntryId = "sc-unknown", DropType = LootDropTypes.StrainCard, Weight = 1000 },
        ];
        int gemsBefore = Game.State.Gems;
        // Enough stock to form a line but too little to sell, so the customers can be examined
        // before anyone pays.
        Record.Balance = 0.5;
        StartAbility(Seller, BoosterTypes.VIPCustomers, 2);
        Game.Run(12, frame: 0.1);
        Assert.Equal([true, true, false, false], Shop.Customers.Select(customer => customer.IsLootDropCustomer));
        Assert.Equal((0, gemsBefore, 0), (Cash, Game.State.Gems, Game.State.Tokins));

        double stock = Record.Balance = 1000;
        Game.Run(20, frame: 0.1);

        // Ordinary sales bring in as much cash as they take from the stock. Subtracting that
        // leaves the tips alone.
        Assert.Equal(cash, Cash - (stock - Record.Balance), precision: 6);
        Assert.Equal((gems, tokins), (Game.State.Gems - gemsBefore, Game.State.Tokins));
    }

    [Fact]
    public void ARestockFillsTheShelvesOnceAndTheManagerLeavesWithHisAbility()
    {
        Game.Step();
        ManagerLocationState manager = StartAbility(Seller, BoosterTypes.Restock, 20);
        Assert.Equal(20 * Record.BaseNimbaraSoldPerSale, Record.Balance);

        manager.StartCooldown();

        // The balance must still be that of a single restock when the ability ends, and -1 means
        // that no manager is assigned.
        Assert.Equal((20 * Record.BaseNimbaraSoldPerSale, -1), (Record.Balance, Record.ManagerId));
    }

    [Fact]
    public void AnAbilityThatEndsInAnotherTownDoesNotSendThisShopsManagerAway()
    {
        Game.Step();
        GrowLocationState elsewhere = Game.State.Unlocked("2");
        Home.Hire(Seller);

        // The same manager is hired at both places, so a cooldown that looked only at the
        // manager's key would empty the wrong post too.
        elsewhere.Hire(Seller).StartCooldown();

        Assert.Equal((true, false), (Record.HasAssignedManager, elsewhere.Dispensary.HasAssignedManager));
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(0.5, 2, 11)]
    [InlineData(3, 4, 33)]
    public void TheJarsFillWithTheStockAndTheSamplesGrow(double share, int jars, int moreSamples)
    {
        Game.State.TutorialStepNumber = 0;
        Home.Plant(1, "violet");
        GameScene.Required.DraggableCamera.Owner.Y = 0;
        Game.Step();
        // Buds already drawn, such as those on the plants, are counted first and subtracted later.
        int samples = Buds();

        Record.Balance = Shop.BinController.MaxFill * share;
        Game.Run(0.5);

        // A filled jar shows eight buds. Half the fill gives 8 × 2 + 11 = 27 more, and three times
        // the fill stops at four jars with 8 × 4 + 33 = 65.
        Assert.Equal((8 * jars) + moreSamples, Buds() - samples);
        int Buds() => DrawnSprites().Count(name => name == "plants/bud-violet");
    }

    [Fact]
    public void ASceneViewShowsTheRoomWhileTheCameraIsElsewhere()
    {
        PlantTables(1, 1, 1, 1, 1);
        LookAt(Table(5));
        // Proves that the camera itself does not draw the counter, so the one found later can only
        // come from the scene view.
        Assert.DoesNotContain("dispensary/counter", DrawnSprites());
        var canvas = new Canvas(SortingLayer.Popup, 0);
        canvas.AddChild(new SceneView(Shop.Art, DispensaryController.Showpiece).At(50, 100, 430, 220));
        GameScene.Required.Owner.AddChild(canvas);

        var picture = new DrawList { SpriteLog = [] };
        Game.World.Step(TestGame.Frame, picture);

        Rect counter = picture.SpriteLog.Single(entry => entry.Sprite.Name == "dispensary/counter").Place;
        Assert.True(new Rect(50, 640, 215, 110).Contains(counter.Center));
        Assert.DoesNotContain(picture.SpriteLog, entry => entry.Sprite.Name == "dispensary/sign");
    }

    [Fact]
    public void ABusyShopInSightLeavesNoGarbageBetweenSales()
    {
        Home.Hire(Seller);
        Record.Balance = 1e6;
        Home.ProcessingRoom.Balance = 150 * Home.ProcessingRoom.Production;
        // Keeps the periodic save out of the 200 seconds played, as it would allocate memory.
        Defaults.LocalSaveInterval = 10_000;
        GameScene.Required.DraggableCamera.Owner.Y = 0;
        var picture = new DrawList();

        // Long enough for every figure to have been written once.
        GarbageOf(seconds: 180);
        double before = Cash;

        Assert.Equal(0, GarbageOf(seconds: 20));
        // A shop that sold nothing or was out of view would also leave no garbage, so both are
        // ruled out.
        Assert.True(Cash > before && Shop.Art.WasSeen);

        long GarbageOf(int seconds)
        {
            long garbage = 0;
            for (int frame = 0; frame < seconds * 20; frame++)
            {
                (double cash, long bytes) = (Cash, GC.GetAllocatedBytesForCurrentThread());
                Game.World.Step(0.05, picture);
                // Counts only frames in which the cash stayed the same. Frames with a sale may
                // allocate.
                garbage += Cash == cash ? GC.GetAllocatedBytesForCurrentThread() - bytes : 0;
            }

            return garbage;
        }
    }

    private void Tap()
    {
        GameScene scene = GameScene.Required;
        // The camera has to move before the point is converted, because the screen position
        // depends on where the camera stands.
        scene.DraggableCamera.Owner.Y = 0;
        Game.World.TapAt(scene.Camera.WorldToScreen(Shop.Owner.ToWorld(new Vector2(250, 120))));
    }
}
