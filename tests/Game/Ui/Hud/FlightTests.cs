/*
 * Checks the pictures that fly across the screen to a balance or button: where they start, where
 * they land and what they show. A test drops something through DooberController, takes hold of the
 * Doober while it is in the air, runs the game for long enough and compares the final position
 * with the target. The reference has to be taken early, since InTheAir searches the scene anew at
 * each use and is empty after landing.
 */
namespace Greenstack.Tests;

public sealed class FlightTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    private static DooberController Flights => DooberController.Required;

    private static List<Doober> InTheAir => Flights.Owner.FindAllBelow<Doober>();

    public void Dispose() => game.Dispose();

    [Fact]
    public void GemsLandOnTheirBalanceWithASoundEachAndPayNothing()
    {
        Widget target = HUDController.Required.GemsDooberTarget;
        int gems = game.State.Gems;

        Flights.DropGems(3, Vector2.Zero);
        Doober first = InTheAir[0];
        game.Step();
        // A drop at Vector2.Zero starts from the middle of the screen; one frame later the gem may
        // have moved a little.
        Assert.True(Vector2.Distance(Screen.Bounds.Center, first.ScreenPosition) < 20);

        // The target swells when a gem arrives, so its zoom gives the moment at which the first
        // one must be on the spot.
        game.RunUntil(() => target.Zoom > 1.1f);
        Assert.True(Vector2.Distance(target.ScreenRect.Center, first.ScreenPosition) < 1);

        game.Run(1.5);
        Assert.Empty(InTheAir);
        // Three gems make three sounds. The balance is unchanged, as the flight is for show, and
        // the target is back at its normal size.
        Assert.Equal((3, gems, 1f), (game.Sound.Played.Count(name => name == "Glass-Ping"), game.State.Gems, target.Zoom));
    }

    [Fact]
    public void CashLandsOnTheMarkerOfAScreenEvenIfThatClosesMeanwhile()
    {
        Till till = PopupController.Required.Get<Till>();
        game.Run(0.5);

        Flights.DropCash(1, till.Content);
        Doober coin = InTheAir[0];
        game.Step();
        // The marker goes away with its screen while the coin is on its way, so the coin has to
        // remember where it was heading.
        PopupController.Required.Hide(till);
        game.Run(1.5);

        // The marker is placed 700 down from the top, but screen positions count up from the
        // bottom: with a height of 1000 it would be at (100, 300).
        Assert.Equal(new Vector2(100, Screen.Height - 700), coin.ScreenPosition);
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void ADelayedCoinFollowsItsPointInTheShopUntilItStarts()
    {
        var point = new Vector2(200, 100);
        Flights.DropOneCoin(point, delay: 0.5f);
        Doober coin = InTheAir[0];
        // Changing the view during the delay moves the point on the screen. A coin that fixed its
        // start when it was dropped would now begin in the wrong place.
        GameScene.Required.Camera.OrthographicSize *= 2;

        game.RunUntil(() => coin.Icon.Alpha > 0);

        // The icon becomes visible as the flight starts, so a small distance may already have been
        // covered.
        Assert.True(Vector2.Distance(GameScene.Required.Camera.WorldToScreen(point), coin.ScreenPosition) < 3);
    }

    [Theory]
    [InlineData("crate", "goods/crate-3", true)]
    [InlineData("boost", "icons/boost-profit-1", true)]
    [InlineData("instant income", "icons/boost-profit-1", true)]
    [InlineData("trophy", "icons/trophy-2", false)]
    [InlineData("crown", "icons/crown", false)]
    [InlineData("strain", null, false)]
    public void APrizeFliesAsItsOwnPictureToItsOwnPlace(string prize, string? sprite, bool toStore)
    {
        // Serves as the goal for the trophy and the strain, which are given it directly, and for
        // the crown, which has to find it by its component.
        Widget mark = new Widget().CenterAt(400, 300).With(new TournamentPointDooberTarget());
        HUDController.Required.GameplayControls.AddChild(mark);
        var boost = new ConsumableBoostSetting { Icon = "icons/boost-profit-1" };
        var reward = new EventRewardSetting
        {
            TrophyName = "Trophy2",
            Rewards = [new EventRewardDrop { mRewardType = RewardDropTypes.Strain, mRewardValue = "1:rose" }],
        };
        // Gives the new mark a frame to be laid out before its position is used.
        game.Step();

        // Just the action picked by the prize is run; the others are merely created.
        new Dictionary<string, Action>
        {
            ["crate"] = () => Flights.DropCrate(CrateSkinType.Crate3, Vector2.Zero),
            ["boost"] = () => Flights.DropBoostSingle(boost.IconSprite, Vector2.Zero),
            ["instant income"] = () => Flights.DropInstantIncome(boost, Vector2.Zero),
            ["trophy"] = () => Flights.DropTrophy(reward, Vector2.Zero, mark),
            ["crown"] = () => Flights.DropTournamentPoints(1, Vector2.Zero),
            ["strain"] = () => Flights.DropEventStrain(reward, Vector2.Zero, mark),
        }[prize]();
        Doober icon = Assert.Single(InTheAir);
        game.Run(1.5);

        Widget target = toStore ? StoreButtonController.Required.DooberTarget : mark;
        // The strain case passes no sprite name, and its reward "1:rose" must give the picture of
        // the rose. The search includes inactive parts because the flight is over by now.
        Assert.Contains(sprite ?? "plants/plant-rose",
            icon.Icon.FindAllBelow<Image>(includeInactive: true).Select(part => part.Sprite?.Name));
        Assert.True(Vector2.Distance(target.ScreenRect.Center, icon.ScreenPosition) < 1);
    }

    [Fact]
    public void TheStoreButtonComesUpOverAScreenToCatchABoost()
    {
        PopupController.Required.Create<PopupDailyRewards>();

        Flights.DropBoostSingle(null, Vector2.Zero);

        // No frame is run in between: the button must be on the overlay layer as soon as the boost
        // is dropped.
        Assert.Contains(
            game.World.Root.FindAllBelow<MainButton>(), tile => tile.FindAbove<Canvas>()?.Layer == SortingLayer.Overlay);
    }

    [Fact]
    public void FlightsAndTheHudLeaveNoGarbageOnceWarm()
    {
        // Without the shop and the sounds, what is measured comes from the flights and the HUD.
        GameScene.Required.Owner.Active = false;
        SoundManager.MuteSfx(true);

        // Until the arrow to the first table has made its one appearance.
        game.Run(10);
        // Shared by all frames, since a new list for each would itself be garbage.
        var list = new DrawList();
        // Two rounds go unmeasured, so that memory taken once and then reused does not count
        // against the third.
        Fly();
        Fly();

        Assert.Equal(0, Garbage.Of(Fly));

        void Fly()
        {
            Flights.DropCash(10, Vector2.Zero);
            Flights.DropOneCoin(Vector2.Zero);
            // Steps and draws 130 frames, so moving and painting are both covered by the
            // measurement.
            for (int frame = 0; frame < 130; frame++)
            {
                game.Step();
                game.World.Draw(list);
            }
        }
    }

    /// <summary>
    /// A screen with nothing but a marker for cash, at a known place, so the landing point can be
    /// worked out by hand.
    /// </summary>
    private sealed class Till : BasePopup
    {
        protected override Widget Build() => new Widget().CenterAt(100, 700).With(new CashDooberTarget());
    }
}
