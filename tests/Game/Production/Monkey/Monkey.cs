using System.Text.Json.Nodes;
using Microsoft.Xna.Framework;

namespace Greenstack.Tests;

/// <summary>Plays the game at random, by finger and key, while all that can befall a player befalls it.</summary>
public sealed class Monkey
{
    private readonly TestGame game;
    private readonly Random random;
    private readonly Action[] moves;

    public Monkey(TestGame game, int seed)
    {
        (this.game, random, Books) = (game, new Random(seed), new Bookkeeper(game));
        // Enough seeds for a few rooms.
        foreach (StrainSetting strain in StrainStateQuery.Instance.AllStrainSettings.Take(random.Next(8)))
            game.State.FindOrCreateStrainState(strain.Key).Level = 4;
        (int Weight, Action Move)[] odds =
        [
            (130, PressButton), (25, PressAnywhere), (8, Drag), (12, LookAround), (14, Escape), (8, Wait), (20, Build),
            (8, GetCash), (8, GetCards), (4, HireManager), (1, Travel), (1, Renovate), (2, StayAway), (1, ReloadDesign),
            (1, Restart),
        ];
        moves = [.. odds.SelectMany(entry => Enumerable.Repeat(entry.Move, entry.Weight))];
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
            Pick(moves)();
            Assert.Empty(game.Logged.Errors);
            game.AssertPictureIsSound();
        }
    }

    /// <summary>Fails when the back key doesn't get the player to the shop.</summary>
    public void LeaveAllScreens()
    {
        for (int presses = 0; Popups.TopPopup is { } top; presses++)
        {
            Assert.True(presses < 80, $"{top.GetType().Name} can't be left.");

            // A crate is tapped through, card by card, and a gift is left by collecting it.
            if (top is PopupCrateOpen crate)
                crate.OnPlayerTap();
            else if (top is PopupAdminReward { IsVisible: true } gift)
                gift.RewardCollected();
            else
                Input.PressKey(Key.Escape);
            Run(frames: 6, seconds: 0.2);
        }
    }

    private T Pick<T>(IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];

    private bool OneIn(int count) => random.Next(count) == 0;

    private Vector2 AnyPoint() => new(random.Next((int)Screen.Width), random.Next((int)Screen.Height));

    private void Run(int frames, double seconds = TestGame.Frame)
    {
        for (int i = 0; i < frames; i++)
            Books.Audit(() => game.Step(seconds));
    }

    private void PressButton() => PressButtonBelow(game.World.Root);

    private void PressButtonBelow(SceneObject root)
    {
        List<Button> reachable = root.FindAllBelow<Button>().FindAll(button =>
            Screen.Bounds.Contains(button.ScreenRect.Center)
            && UiPointer.Current.HitAt(button.ScreenRect.Center)?.IsOrIsBelow(button) == true);
        if (reachable.Count > 0)
            Press(Pick(reachable).ScreenRect.Center);
    }

    private void PressAnywhere() => Press(AnyPoint());

    /// <summary>A tap, a double tap or a hold; now and then the world changes under the finger.</summary>
    private void Press(Vector2 point)
    {
        for (int taps = OneIn(4) ? 2 : 1; taps > 0 && Popups.TopPopup is not PopupQuitGame; taps--)
        {
            Input.Press(0, point);
            Run(frames: OneIn(5) ? 14 : 1, seconds: 0.06);
            if (OneIn(100))
                Pick<Action>([Travel, Renovate, Escape, StayAway])();
            Input.Release(0, point);
            Run(frames: 1);
        }
        Run(frames: random.Next(4), seconds: 0.15);
    }

    private void Drag()
    {
        (Vector2 from, Vector2 to) = (AnyPoint(), AnyPoint());
        Input.Press(0, from);
        for (int i = 0; i <= 4; i++)
        {
            Input.Move(0, Vector2.Lerp(from, to, i / 4f));
            Run(frames: 1);
        }
        Input.Release(0, to);
        Run(frames: 2);
    }

    private void LookAround() => LookAt(ShopLayout.DispensaryY + (random.NextSingle() * ShopLayout.RoofY(Location)));

    private void LookAt(float height)
    {
        LeaveAllScreens();
        DraggableCamera view = GameScene.Required.DraggableCamera;
        view.Owner.Y = height;
        view.ConstrainToBounds(immediate: true);
        Run(frames: 2);
    }

    /// <summary>Goes for the next table or room. By chance alone the shop would hardly grow.</summary>
    private void Build()
    {
        GetCash();
        SceneObject next = GrowRoomController.Required._GetNextPlotToUpgradeInGroups()?.Owner ?? GrowRoomExpandUI.Required.Owner;
        LookAt(next.WorldPosition.Y);
        PressButtonBelow(next);
        Run(frames: 2, seconds: 0.3);
        PressButtonBelow(Popups.Owner.FindBelow<PickStrainListItem>()?.Owner ?? Popups.Owner);
    }

    private void Escape()
    {
        Input.PressKey(Key.Escape);
        Run(frames: 1);
        if (Popups.TopPopup is PopupQuitGame)
            LeaveAllScreens();
    }

    private void Wait() => Run(frames: 15, seconds: 0.3);

    /// <summary>About what the next table or room costs, so that prices matter and a wrong one shows in the balance.</summary>
    private void GetCash()
    {
        double price = GrowRoomController.Required._GetNextPlotToUpgradeInGroups()?.PlotSetting?.UnlockCost
            ?? Location.NextPlotGroupSetting?.Cost ?? 0;
        Location.CountryState.AddCash(Math.Max(100, price) * 4 * random.NextDouble());
    }

    private void GetCards()
    {
        game.State.AddTokins(random.Next(500), "test");
        game.State.AddGems(random.Next(100), false, "test");
        game.State.FindOrCreateStrainState(Pick(StrainStateQuery.Instance.AllStrainSettings).Key).AwardCards(8, "test");
    }

    private void HireManager()
    {
        string key = Pick(Design.ManagerUpgrades).ManagerId;
        game.State.FindOrCreateManagerState(key).Level = 1;
        ManagerLocationState manager = Location.Hire(key, room: 1 + random.Next(Location.BuiltPlotGroups.Length));
        if (OneIn(2))
            manager.ActivateBoost();
    }

    private void Travel() =>
        game.TravelTo(Pick([.. Design.LocationSettings.Select(row => row.LocationId).Where(IsOrdinary)]));

    private static bool IsOrdinary(string locationId) => !EventManager.IsEventId(locationId);

    private void Renovate()
    {
        if (Pick([.. game.State.AllGrowLocationsState.Values]) is { IsMaxPrestigeLevel: false } location)
            location.Prestige();
    }

    private void StayAway() => Books.Audit(() => game.StayAway(TimeSpan.FromSeconds(Math.Pow(10, 5 * random.NextDouble()))));

    /// <summary>The cart changes its habits, and a milestone disappears that tables may have reached.</summary>
    private void ReloadDesign()
    {
        game.PublishDesign(tables =>
        {
            tables[nameof(GameSettings.Defaults)]![nameof(DefaultSettings.UnloadAfterLastTable)] = OneIn(2);
            foreach (JsonNode? country in tables[nameof(GameSettings.Countries)]!.AsArray())
                country![nameof(CountrySetting.PlotMilestones)]!.AsArray().RemoveAt(random.Next(3));
        });
        StayAway();
        Wait();
    }

    private void Restart()
    {
        bool killed = OneIn(2);
        Run(frames: 1);
        Books.AuditRestart(killed, () => game.Restart(TimeSpan.FromSeconds(random.Next(600)), killed).FinishBoot());
        Run(frames: 2);
    }
}
