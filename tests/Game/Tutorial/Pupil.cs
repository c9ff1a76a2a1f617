namespace Greenstack.Tests;

/// <summary>
/// A new player who has nothing but a mouse and time: taps what the tutorial points at, and otherwise looks after the shop.
/// </summary>
public sealed class Pupil(TestGame game)
{
    private const double Frame = 0.05;

    private static readonly Vector2 Middle = Screen.Size / 2;
    private static readonly Rect FreeView = Rect.FromEdges(0, 140, Screen.Width, 740);

    private double idleSince;

    /// <summary>The longest time during which the tutorial showed nothing and the player had nothing to close.</summary>
    public double LongestWait { get; private set; }

    /// <summary>Runs before every move, to do something that nobody asked for.</summary>
    public Action? Mischief { get; set; }

    /// <summary>Runs when the player has taken in the screen, right before the move.</summary>
    public Action? Look { get; set; }

    /// <summary>Told about the taps that the intro and the tutorial ask for.</summary>
    public Action<Vector2>? Tapping { get; init; }

    private static TutorialStage Stage => TutorialStage.Required;

    private static BasePopup? TopScreen => PopupController.Required.TopMostPopup as BasePopup;

    private World World => game.World;

    private string Situation =>
        $"step {game.State.TutorialStepNumber}, event step {game.State.TutorialEventStepNumber}, under {TopScreen?.PopupName}, "
        + $"pointing at {Stage.PointedAt}, with {game.State.CurrentCountryState.Cash:G3} cash";

    /// <summary>From the launch into the shop, through the intro if there is one.</summary>
    public void Arrive()
    {
        game.RunUntil(() => GameScene.Instance is not null || World.FindActive<IntroManager>() is not null);
        game.Run(0.5, Frame);
        while (World.FindActive<IntroManager>() is { } intro)
        {
            TextButton onward = intro.Owner.FindAllBelow<TextButton>()[^1];
            Tapping?.Invoke(onward.ScreenRect.Center);
            World.Tap(onward);
            game.Run(0.5, Frame);
        }

        game.FinishBoot();
        idleSince = FrameTime.RealNow;
    }

    public void PlayUntil(Func<bool> isDone, int mostDeeds = 400)
    {
        for (int deeds = 0; !isDone(); deeds++)
        {
            Assert.True(deeds < mostDeeds, $"Stuck at {Situation}.");
            Mischief?.Invoke();
            game.Run(0.5, Frame);
            Look?.Invoke();
            Act();
        }
    }

    /// <summary>A stray tap, the back key, a drag or the wheel, or nothing.</summary>
    public void MisbehaveWhileLed(Random random)
    {
        if (!GameState.IsAnyTutorialActive)
            return;
        Vector2 Anywhere() => new(random.Next(540), random.Next(960));
        switch (random.Next(8))
        {
            case 0 or 1:
                World.TapAt(Anywhere());
                break;
            case 2:
                World.PressKey(Key.Escape);
                break;
            case 3:
                World.Drag(Stage.PointedAt ?? Anywhere(), Anywhere());
                break;
            case 4:
                InputState.Current.MousePosition = Stage.PointedAt ?? Anywhere();
                InputState.Current.TurnWheel(random.Next(-9, 10));
                break;
        }
    }

    private void Act()
    {
        bool isLed = Stage.PointedAt is { } aim ? Screen.Bounds.Contains(aim) : Stage.IsAwaitingTap;
        if (isLed || Stage.ShownLine is not null || TopScreen is not null)
            idleSince = FrameTime.RealNow;
        LongestWait = Math.Max(LongestWait, FrameTime.RealNow - idleSince);

        if (isLed)
            Follow(Stage.PointedAt ?? Middle);
        else if (TopScreen is { } screen)
            Dismiss(screen);
        else if (ReplantingModeManager.Instance.IsReplanting)
            World.PressKey(Key.Escape);
        else if (FrameTime.RealNow - idleSince > 6 && !GameState.IsAnyTutorialActive)
            MindTheShop();
    }

    private void Follow(Vector2 point)
    {
        Tapping?.Invoke(point);
        World.TapAt(point);
    }

    /// <summary>With its close button, or else its last button, or else a tap anywhere.</summary>
    private void Dismiss(BasePopup screen)
    {
        List<Button> buttons = screen.Content.FindAllBelow<Button>().FindAll(CanReach);
        Button? way = buttons.Find(button => button.Find<HidePopupButton>() is not null) ?? buttons.LastOrDefault();
        World.TapAt(way?.ScreenRect.Center ?? Middle);
    }

    private static bool CanReach(Button button) =>
        button.IsEnabled && Screen.Bounds.Contains(button.ScreenRect.Center)
            && UiPointer.Current.HitAt(button.ScreenRect.Center) == button;

    private void MindTheShop()
    {
        GrowLocationState here = game.State.CurrentLocationState;
        if (game.State.TutorialStepNumber == (int)BaseGameTutorialStepId.MapRenovate
            && here.LocationId == GameState.FirstLocationId
            && here.CountryState.Cash > here.NextPrestige?.Cost)
        {
            FlyToTheSecondShop();
        }
        else if (!Invest(here))
        {
            // The pupil opens no crates on their own initiative, so this replaces the seeds that crates would have brought.
            if (!here.IsEventLocation && StrainStateQuery.Instance.TotalSeedsAvailable == 0)
                StrainStateQuery.Instance.UnlockedStrains.ForEach(strain => strain.Level = Math.Max(strain.Level, 8));
            game.StayAway(here.IsEventLocation
                ? TimeSpan.FromMinutes(20) : TimeSpan.FromDays(game.State.TutorialStepNumber < 18 ? 0.01 : 20));
            idleSince = FrameTime.RealNow;
        }
    }

    private void FlyToTheSecondShop()
    {
        World.Tap(HUDController.Required.MapButton);
        game.Run(1, Frame);
        if (TopScreen is not PopupMap map)
            return;
        map.ScrollRect.ScrollTo(map.VarrowdownMapBtnObj);
        World.Tap(map.VarrowdownMapBtnObj);
        game.Run(1, Frame);
        if (TopScreen is PopupMapDetails details)
            World.Tap(details.Content.FindBelow<PriceButton>()!);
        game.RunUntil(() => !TravelManager.Instance.IsTraveling, frame: Frame);
    }

    /// <summary>Spends at most a tenth of the cash on each thing; false if there was nothing to buy.</summary>
    private bool Invest(GrowLocationState here)
    {
        double budget = here.CountryState.Cash / 10;
        GameScene shop = GameScene.Required;
        if (shop.GrowRoom.Plots.FirstOrDefault(plot => !plot.IsAssigned) is { } empty)
        {
            if (empty.PlotSetting!.UnlockCost <= budget && StrainStateQuery.Instance.TotalSeedsAvailable > 0)
                return Plant(empty);
        }
        else if (here.IsExpansionReady || (GrowRoomExpandUI.Required.CanBuy && here.NextPlotGroupSetting!.Cost <= budget))
        {
            return Press(GrowRoomExpandUI.Required.Owner.FindAllBelow<Button>().FirstOrDefault(), ShopLayout.RoofY(here));
        }

        if (shop.GrowRoom.Plots.LastOrDefault(plot => plot.IsAssigned) is { } best
            && best.PlotState.GetNextMilestoneUpgradePrice() <= budget)
            return Press(best.PUB.Button, times: best.PlotState.NextLevelMilestone!.Level - best.PlotState.Level);
        return LevelRoom(here.ProcessingRoom, shop.ProcessingRoom.UpgradeButton, budget)
            || LevelRoom(here.Dispensary, shop.Dispensary.UpgradeButton, budget);
    }

    private bool Plant(PlotComponent plot)
    {
        Press(plot.PBB.Button);
        game.Run(0.5, Frame);
        if (TopScreen?.Owner.FindBelow<PickStrainListItem>() is { } best)
            World.TapAt(best.SelectButton.ScreenRect.Center);
        return true;
    }

    private bool LevelRoom(StateWithLevelMilestones room, RoomUpgradeButton opener, double budget)
    {
        if (room.GetNextMilestoneUpgradePrice() > budget)
            return false;
        Press(opener.UIButton);
        game.Run(0.5, Frame);
        if (TopScreen is not PopupRoomDetails screen)
            return true;
        World.Tap(screen.Content.FindAllBelow<Button>().Find(button => button.Name == "label-max")!);
        while (room.GetNextMilestoneUpgradePrice() <= budget
            && screen.Content.FindBelow<PriceButton>() is { } buy && CanReach(buy))
            World.TapAt(buy.ScreenRect.Center);
        return true;
    }

    /// <summary>Turns the wheel until a button of the shop is clear of the bars, and taps it.</summary>
    private bool Press(Button? button, float? height = null, int times = 1)
    {
        InputState.Current.MousePosition = Middle;
        InputState.Current.TurnWheel(((height ?? button!.WorldPosition.Y) - GameScene.Required.ScreenCenter.Y) / 110);
        game.Run(1, Frame);
        for (int i = 0; i < times && button is not null && FreeView.Contains(button.ScreenRect.Center); i++)
            World.TapAt(button.ScreenRect.Center);
        return true;
    }
}
