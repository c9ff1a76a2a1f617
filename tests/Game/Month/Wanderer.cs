namespace Greenstack.Tests;

/// <summary>
/// A curious player who roams the whole game at random, while services fail, clocks jump and the program is killed.
/// Where the <see cref="Monkey"/> audits one shop's books, this one looks for crashes, dead ends and spoilt saves.
/// </summary>
public sealed class Wanderer
{
    private const int DeedsToGetOut = 250;

    private static readonly string[] Words = ["", " ", "WELCOME", "HARVEST", "Größe <b>{0}", new('W', 60)];

    private readonly TestGame game;
    private readonly Random random;
    private readonly RandomHand hand;
    private readonly Mishaps mishaps;
    private readonly Action[] moves;
    private readonly Dictionary<string, int> pressCounts = [];
    private readonly List<string> trail = [];

    public Wanderer(TestGame game, int seed)
    {
        this.game = game;
        random = new Random(seed);
        hand = new RandomHand(random, Step);
        mishaps = new Mishaps(game, hand);
        moves = RandomHand.Weighted(
            (150, PressButton), (8, () => Tap(hand.AnyPoint(), "anywhere")), (4, hand.Drag), (10, TurnWheel), (14, PressBack),
            (10, Wait), (4, Type), (12, Cheat), (8, GetRich), (4, BreakSomething), (4, mishaps.RestoreAll), (2, Minimise),
            (2, MoveClock), (1, () => Restart(TimeSpan.FromSeconds(random.Next(300)))));
    }

    public HashSet<string> ScreensSeen { get; } = [];

    /// <summary>The last moves, for the message of a failure.</summary>
    public string Trail => string.Join('\n', trail.TakeLast(25));

    private static InputState Input => InputState.Current;

    private static BasePopup? TopScreen => PopupController.Instance?.TopPopup;

    private static bool IsInShop => GameScene.Instance is not null && LiveState.OrNull is not null;

    /// <summary>No screen and no tutorial is in the way.</summary>
    private static bool IsFree => IsInShop && TopScreen is null && !GameState.IsAnyTutorialActive
        && HUDController.Required.SettingsButton is { IsEnabled: true } settings && RandomHand.CanReach(settings);

    public void Play(int moveCount)
    {
        for (int i = 0; i < moveCount; i++)
        {
            if (!IsInShop)
                GetThroughBoot();
            if (hand.OneIn(4) || !FollowTutorial())
                hand.Pick(moves)();
            CheckUp();
        }
    }

    /// <summary>Fails when a player with a network can't get back to the shop by the back key and the buttons in sight.</summary>
    public void GetOut()
    {
        Note("gets out");
        mishaps.RestoreNetwork();

        // Whatever an absence brings, from the welcome to a restored save, arrives within these seconds.
        for (int deeds = 0; !IsFree || !(Rest(2) && IsFree); deeds++)
        {
            Assert.True(deeds < DeedsToGetOut, $"Stuck under {TopScreen?.PopupName}, told {TutorialStage.Instance?.ShownLine}.");
            if (!IsInShop)
                GetThroughBoot();
            else if (!FollowTutorial())
                hand.Pick<Action>([PressBack, PressButton])();
            hand.Run(frames: 2, seconds: 0.2);
            CheckUp();
        }
    }

    /// <summary>The time between two sittings, with the program closed or minimised.</summary>
    public void Leave(TimeSpan absence)
    {
        if (hand.OneIn(2))
            Minimise(absence);
        else
            Restart(absence);
    }

    public T Pick<T>(IReadOnlyList<T> choices) => hand.Pick(choices);

    /// <summary>Scrolls to a button and taps it; false when there is none, or no finger could reach it.</summary>
    public bool Tap(Button? button)
    {
        if (button.OrNull() is not { IsActiveInScene: true } target)
            return false;
        if (target.FindAbove<ScrollView>() is { } list)
            list.ScrollTo(target);
        else if (target.FindAbove<WorldCanvas>() is not null)
            GameScene.Required.DraggableCamera.ScrollTo(target.WorldPosition.Y, seconds: 0.1f);
        hand.Run(frames: 2, seconds: 0.15);
        if (!target.IsAlive || !RandomHand.CanReach(target))
            return false;

        Note($"goes by {target.Path}");
        hand.Press(target.ScreenRect.Center);
        return Rest(0.5);
    }

    /// <summary>Keeps the hand still; true when the shop is still there afterwards.</summary>
    public bool Rest(double seconds)
    {
        hand.Run(frames: (int)Math.Ceiling(seconds * 4), seconds: 0.25);
        CheckUp();
        return IsInShop;
    }

    /// <summary>Tries a few buttons of whatever is in sight.</summary>
    public void LookAround()
    {
        for (int i = 0; i < 6 && IsInShop; i++)
        {
            PressButton();
            CheckUp();
        }
    }

    /// <summary>Quits or is killed, and checks that the next run loads what was saved.</summary>
    public void Restart(TimeSpan absence)
    {
        bool killed = hand.OneIn(2);
        Note($"{(killed ? "is killed" : "quits")} for {absence}");
        bool recovers = hand.OneIn(2);
        if (recovers)
            mishaps.RestoreAll();
        string? owned = killed ? null : LiveState.OrNull?.Belongings();
        game.Restart(absence, killed);
        if (recovers)
            mishaps.ForgetCauses();

        string saved = game.Preferences.GetString(GameStateSaveManager.GameDataPrefsKey);
        game.RunUntil(() => LiveState.OrNull is not null);
        Assert.False(GameStateSaveManager.Instance.WasRecoveredFromCopy);
        Assert.Equal(owned ?? GameState.Parse(saved).Belongings(), game.State.Belongings());
        GetThroughBoot();
    }

    private void Note(string deed) => trail.Add($"[{LiveState.OrNull?.CurrentLocationId}, {TopScreen?.PopupName}] {deed}");

    private void Step(double seconds)
    {
        game.Step(seconds);
        if (PopupController.Instance?.TopMostPopup is BasePopup screen)
            ScreensSeen.Add(screen.PopupName);
    }

    private void CheckUp()
    {
        Assert.Empty(mishaps.UnprovokedErrors);
        Assert.Empty(SpriteCatalog.Current.MissingNames);
        LiveState.OrNull?.AssertBalancesAreSound();
        if (hand.OneIn(4))
            game.AssertPictureIsSound();
        if (game.World.IsQuitRequested)
            Restart(TimeSpan.FromMinutes(1));
    }

    /// <summary>Skips the intro, and retries a failed boot once the services are back.</summary>
    private void GetThroughBoot()
    {
        for (int frames = 0; !IsInShop; frames++)
        {
            Assert.True(frames < 1000, $"The boot doesn't end: {PreloaderScene.Instance?.Error}");
            Step(0.2);
            if (PreloaderScene.Instance is { Error: { } error } boot)
            {
                Note($"retries the boot after '{error}'");
                Assert.False(boot.CanStartAnew, "The save can't be read.");
                mishaps.RestoreAll();
                boot.RetryPressed();
            }
            World.FindActive<IntroManager>()?.EndScene();
        }
    }

    private bool FollowTutorial()
    {
        if (TutorialStage.Instance is not ({ PointedAt: not null } or { IsAwaitingTap: true }))
            return false;
        hand.Run(frames: 2, seconds: 0.15);
        Tap(TutorialStage.Instance?.PointedAt ?? Screen.Size / 2, $"as told in {TutorialStage.Instance?.ShownLine?.TextID}");
        return true;
    }

    /// <summary>Of a few buttons in reach, presses the kind that was pressed least, so that rare paths are taken too.</summary>
    private void PressButton()
    {
        List<Button> reachable = game.World.Root.FindAllBelow<Button>().FindAll(RandomHand.CanReach);
        if (reachable.Count == 0)
        {
            Wait();
            return;
        }

        Button button = Enumerable.Range(0, 4).Select(_ => hand.Pick(reachable))
            .MinBy(candidate => pressCounts.GetValueOrDefault(candidate.Path))!;
        pressCounts[button.Path] = pressCounts.GetValueOrDefault(button.Path) + 1;
        Tap(button.ScreenRect.Center, button.Path);
    }

    private void Tap(Vector2 point, string what)
    {
        Note($"taps {what}");
        hand.Press(point);
        if (hand.OneIn(6))
            hand.Press(point);
        hand.Run(frames: random.Next(4), seconds: 0.15);
    }

    private void PressBack()
    {
        Note("presses back");
        Input.PressKey(Key.Escape);
        hand.Run(frames: 1 + random.Next(2), seconds: 0.15);
    }

    private void TurnWheel()
    {
        Input.MousePosition = hand.AnyPoint();
        Input.TurnWheel(random.Next(-12, 13));
        hand.Run(frames: 3, seconds: 0.2);
    }

    private void Type()
    {
        Input.Type(hand.Pick(Words));
        Input.PressKey(Key.Enter);
        hand.Run(frames: 1);
    }

    private void Wait() => hand.Run(frames: 12, seconds: 0.33);

    /// <summary>
    /// Presses a feature's cheat, but none that skips days, and none at all in the first week: with all towns open, the screens
    /// that sell them would never appear.
    /// </summary>
    private void Cheat()
    {
        Cheat cheat = hand.Pick([.. Features.All.SelectMany(feature => feature.CheatRows()).SelectMany(row => row)]);
        bool skipsDays = cheat.Run == EventCheats.SkipToNextStart || cheat.Run == EventCheats.SkipToEnd;
        bool isFirstWeek = game.Services.Backend.Clock.Now < TestGame.StartTime.AddDays(7).ToUnixTimeSeconds();
        if (skipsDays || isFirstWeek || !game.State.HasCompletedTutorial || !IsFree)
            return;
        Note($"cheats: {cheat.Caption}");
        cheat.Run();
        hand.Run(frames: 2, seconds: 0.15);
    }

    private void GetRich()
    {
        CountryState country = game.State.CurrentCountryState;
        country.AddCash(Math.Min(1e60, 100 + (country.LifeTimeEarning * 3 * random.NextDouble())));
        game.State.AddGems(random.Next(200), arePaid: false, "test");
        game.State.AddTokins(random.Next(300), "test");
    }

    private void BreakSomething() => Note($"breaks: {mishaps.BreakSomething()}");

    private void Minimise() => Minimise(TimeSpan.FromSeconds(Math.Pow(10, 3 * random.NextDouble())));

    public void Minimise(TimeSpan absence)
    {
        Note($"minimises for {absence}");
        game.World.SetPaused(true);
        game.MoveDeviceClock(absence);
        game.World.SetPaused(false);
        hand.Run(frames: random.Next(4));
    }

    private void MoveClock()
    {
        var jump = TimeSpan.FromHours(Math.Pow(10, (3.3 * random.NextDouble()) - 2));
        (string what, Action move) = hand.Pick<(string, Action)>(
        [
            ("the device's clock forward", () => game.MoveDeviceClock(jump)),
            ("the device's clock back", () => game.MoveDeviceClock(-jump)),
            ("the server's clock forward", () => Switchboard.Current.MoveServerClock(jump)),
            ("the server's clock back", () => Switchboard.Current.MoveServerClock(-jump)),
            ("a sleeping computer's clock", () => Step(jump.TotalSeconds)),
        ]);
        Note($"moves {what} by {jump}");
        move();
    }
}
