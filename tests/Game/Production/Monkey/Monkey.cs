/*
 * Drives the whole game with seeded random moves to find errors that single tests miss. Play picks
 * a weighted move, and after each one checks the error log and the drawn picture. Moves act
 * through RandomHand, whose frames all pass through the Bookkeeper, so a wrong price shows in the
 * frame where it is paid. Some moves also change the state directly, between frames. The same seed
 * gives the same choices, which lets a failure be repeated.
 */
using System.Text.Json.Nodes;
using Microsoft.Xna.Framework;

namespace Greenstack.Tests;

/// <summary>Plays the game at random, with finger and keys, while everything that can happen to a player happens.</summary>
public sealed class Monkey
{
    private readonly TestGame game;
    private readonly Random random;
    private readonly RandomHand hand;
    private readonly Action[] moves;

    public Monkey(TestGame game, int seed)
    {
        (this.game, random, Books) = (game, new Random(seed), new Bookkeeper(game));
        // Every frame the hand plays is wrapped in an audit; a move that called game.Step itself
        // would escape it.
        hand = new RandomHand(random, seconds => Books.Audit(() => game.Step(seconds)));

        // Enough seeds for a few rooms.
        foreach (StrainSetting strain in StrainStateQuery.Instance.AllStrainSettings.Take(random.Next(8)))
            game.State.FindOrCreateStrainState(strain.Key).Level = 4;
        // The weights add up to 243, so a button press makes up a little over half of the moves
        // and a restart about one in 243. The hand must exist by now, because hand.Drag is bound
        // to it here.
        moves = RandomHand.Weighted(
            (130, PressButton), (25, PressAnywhere), (8, hand.Drag), (12, LookAround), (14, Escape), (8, Wait), (20, Build),
            (8, GetCash), (8, GetCards), (4, HireManager), (1, Travel), (1, Renovate), (2, StayAway), (1, ReloadDesign),
            (1, Restart));
    }

    public Bookkeeper Books { get; }

    private static PopupController Popups => PopupController.Required;

    private static InputState Input => InputState.Current;

    private static GameSettings Design => GameSettingsManager.Instance.Settings;

    private GrowLocationState Location => game.State.CurrentLocationState;

    public void Play(int moveCount)
    {
        for (int i = 0; i < moveCount; i++)
        {
            hand.Pick(moves)();
            Assert.Empty(game.Logged.Errors);
            game.AssertPictureIsSound();
        }
    }

    /// <summary>Fails when the back key doesn't get the player to the shop.</summary>
    public void LeaveAllScreens()
    {
        // The limit turns a screen that keeps coming back into a failure that names it, instead of
        // an endless loop.
        for (int presses = 0; Popups.TopPopup is { } top; presses++)
        {
            Assert.True(presses < 80, $"{top.GetType().Name} can't be left.");

            // A crate is tapped through card by card, and a gift only closes when it is collected.
            if (top is PopupCrateOpen crate)
                crate.OnPlayerTap();
            else if (top is PopupAdminReward { IsVisible: true } gift)
                gift.RewardCollected();
            else
                Input.PressKey(Key.Escape);
            // These frames give the screen time to react before the next one is looked at.
            hand.Run(frames: 6, seconds: 0.2);
        }
    }

    private void PressButton() => PressButtonBelow(game.World.Root);

    private void PressButtonBelow(SceneObject root)
    {
        // Only buttons that a finger could reach are considered, and with none of them the move
        // does nothing.
        List<Button> reachable = root.FindAllBelow<Button>().FindAll(RandomHand.CanReach);
        if (reachable.Count > 0)
            Press(hand.Pick(reachable).ScreenRect.Center);
    }

    private void PressAnywhere() => Press(hand.AnyPoint());

    /// <summary>A tap, a double tap or a hold; now and then the world changes under the finger.</summary>
    private void Press(Vector2 point)
    {
        // The quit screen is checked before each tap, so if the first of two taps opens it, the
        // second is dropped rather than landing on a button there.
        for (int taps = hand.OneIn(4) ? 2 : 1; taps > 0 && Popups.TopPopup is not PopupQuitGame; taps--)
        {
            hand.Press(point, whileDown: () =>
            {
                // One press in a hundred travels, renovates, goes back or stays away before the
                // finger lifts, so the button may be gone by the time of release.
                if (hand.OneIn(100))
                    hand.Pick<Action>([Travel, Renovate, Escape, StayAway])();
            });
        }
        // Between 0 and 3 frames follow, so the next move sometimes starts with no pause at all.
        hand.Run(frames: random.Next(4), seconds: 0.15);
    }

    private void LookAround() => LookAt(ShopLayout.DispensaryY + (random.NextSingle() * ShopLayout.RoofY(Location)));

    private void LookAt(float height)
    {
        // An open screen would lie over the shop and take the presses meant for it.
        LeaveAllScreens();
        DraggableCamera view = GameScene.Required.DraggableCamera;
        view.Owner.Y = height;
        // The height is chosen without regard to the camera's limits, so it is pulled back into
        // them at once.
        view.ConstrainToBounds(immediate: true);
        hand.Run(frames: 2);
    }

    /// <summary>Goes for the next table or room. By chance alone the shop would hardly grow.</summary>
    private void Build()
    {
        GetCash();
        // When no table is left to buy in the rooms built so far, the sign for the next room is
        // the target.
        SceneObject next = GrowRoomController.Required._GetNextPlotToUpgradeInGroups()?.Owner ?? GrowRoomExpandUI.Required.Owner;
        LookAt(next.WorldPosition.Y);
        PressButtonBelow(next);
        hand.Run(frames: 2, seconds: 0.3);
        // Buying a table may ask for a strain, so the first one listed is taken; otherwise any
        // reachable button of an open screen will do.
        PressButtonBelow(Popups.Owner.FindBelow<PickStrainListItem>()?.Owner ?? Popups.Owner);
    }

    private void Escape()
    {
        Input.PressKey(Key.Escape);
        hand.Run(frames: 1);
        // With nothing left to close, the back key can bring up the quit screen, which is left at
        // once so that play goes on.
        if (Popups.TopPopup is PopupQuitGame)
            LeaveAllScreens();
    }

    private void Wait() => hand.Run(frames: 15, seconds: 0.3);

    /// <summary>
    /// Gives about as much as the next table or room costs, so that prices matter and a wrong one shows in the balance.
    /// </summary>
    private void GetCash()
    {
        double price = GrowRoomController.Required._GetNextPlotToUpgradeInGroups()?.PlotSetting?.UnlockCost
            ?? Location.NextPlotGroupSetting?.Cost ?? 0;
        // A price of 1000 gives between 0 and 4000, on average twice the price. Below 100, or with
        // nothing left to buy, the range is 0 to 400.
        Location.CountryState.AddCash(Math.Max(100, price) * 4 * random.NextDouble());
    }

    private void GetCards()
    {
        game.State.AddTokins(random.Next(500), "test");
        game.State.AddGems(random.Next(100), false, "test");
        game.State.FindOrCreateStrainState(hand.Pick(StrainStateQuery.Instance.AllStrainSettings).Key).AwardCards(8, "test");
    }

    private void HireManager()
    {
        string key = hand.Pick(Design.ManagerUpgrades).ManagerId;
        // The manager is given a level first, so that the one hired is one the player has.
        game.State.FindOrCreateManagerState(key).Level = 1;
        // Rooms count from 1, and only those already built are chosen.
        ManagerLocationState manager = Location.Hire(key, room: 1 + random.Next(Location.BuiltPlotGroups.Length));
        if (hand.OneIn(2))
            manager.ActivateBoost();
    }

    private void Travel() =>
        game.TravelTo(hand.Pick([.. Design.LocationSettings.Select(row => row.LocationId).Where(IsOrdinary)]));

    private static bool IsOrdinary(string locationId) => !EventManager.IsEventId(locationId);

    private void Renovate()
    {
        // Any location may be drawn, and one that is locked or fully renovated makes this move do
        // nothing.
        if (hand.Pick([.. game.State.AllGrowLocationsState.Values]) is { IsUnlocked: true, IsMaxPrestigeLevel: false } location)
            location.Prestige();
    }

    /// <summary>
    /// The exponent is random, so short and long absences are equally likely: 0 gives 1 second, 0.5
    /// about 5 minutes, and close to 1 nearly 28 hours. The whole absence is audited as one frame.
    /// </summary>
    private void StayAway() => Books.Audit(() => game.StayAway(TimeSpan.FromSeconds(Math.Pow(10, 5 * random.NextDouble()))));

    /// <summary>Changes the cart's behaviour, and removes a milestone that tables may already have reached.</summary>
    private void ReloadDesign()
    {
        game.PublishDesign(tables =>
        {
            tables[nameof(GameSettings.Defaults)]![nameof(DefaultSettings.UnloadAfterLastTable)] = hand.OneIn(2);
            // Each country draws its own number from 0 to 2, so they may lose different
            // milestones; the list must be long enough for the index drawn.
            foreach (JsonNode? country in tables[nameof(GameSettings.Countries)]!.AsArray())
                country![nameof(CountrySetting.PlotMilestones)]!.AsArray().RemoveAt(random.Next(3));
        });
        StayAway();
        Wait();
    }

    private void Restart()
    {
        bool killed = hand.OneIn(2);
        // This audited frame records the present holdings in the history, including changes that
        // moves made between frames. Without it, a restart after a kill could bring back a state
        // the Bookkeeper has not seen.
        hand.Run(frames: 1);
        // Booting must finish inside the action, because the holdings are compared as soon as it
        // returns. After a kill any recorded moment will do, otherwise only the present one.
        Books.AuditRestart(killed, () => game.Restart(TimeSpan.FromSeconds(random.Next(600)), killed).FinishBoot());
        hand.Run(frames: 2);
    }
}
