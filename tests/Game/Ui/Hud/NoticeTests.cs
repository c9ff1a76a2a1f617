/*
 * Drives the short-lived messages of a booted game, which are toasts, alert banners, the shortfall
 * overlay and tooltips, and also the press-and-hold button. Most checks depend on game time: a
 * test creates notices, lets Run pass some seconds and then looks at which texts or widgets are
 * left. ShowOnTop puts a loose widget on an overlay canvas for the tests that need no controller.
 */
namespace Greenstack.Tests;

public sealed class NoticeTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot().WithoutWaitingGifts();

    private static ToastManager Toasts => ToastManager.Required;

    private static AlertBannerController Alerts => AlertBannerController.Required;

    public void Dispose() => game.Dispose();

    [Fact]
    public void ToastsComeOneAFrameStackDownwardsAndReuseTheOldestCardOnceItWasRead()
    {
        // The bracketed text gets no card, so "a" is the first. Two cards are in use at each later
        // check, their centres 294 - 212 = 82 units apart, and the remaining texts wait until a
        // card is free.
        foreach (string text in (string[])["[#no.text]", "a", "b", "c", "d", "e"])
            Toasts.CreateToast(null, text);
        game.Step();
        Assert.Equal(["a"], Toasts.Owner.Texts());

        game.Run(1);
        Assert.Equal(["a", "b"], Toasts.Owner.Texts());
        Assert.Equal([294, 212], Toasts.ActiveToastObjects.Select(card => Screen.Height - card.ScreenRect.Center.Y));

        game.Run(2);
        Assert.Equal(["d", "e"], Toasts.Owner.Texts());

        game.Run(2.6);
        Assert.Empty(Toasts.Owner.Texts());
    }

    [Fact]
    public void TheNewsThatAHurriedPlayerMakesDoesNotQueueUp()
    {
        // Forty messages arrive within 40 * 0.1 = 4 seconds, and the last must show at most 4
        // seconds later. That fails if each one is held for as long as an unhurried toast.
        for (int purchase = 1; purchase <= 40; purchase++)
        {
            Toasts.CreateToast(null, $"{purchase}");
            game.Run(0.1);
        }

        game.RunUntil(() => Toasts.Owner.Texts().Contains("40"), atMostSeconds: 4);
    }

    [Fact]
    public void OffersMakeRoomForManyBanners()
    {
        OfferColumn offers = HUDController.Required.Offers;
        Widget[] icons = [.. Enum.GetValues<OfferRank>().Select(rank => offers.Place(new Widget().Sized(68, 76), rank))];
        List<AlertPreset> banners = [];
        // Only ever adds banners, so the counts must be asked for in rising order. After the
        // removal below, the list still has its 8 entries; asking for 0 then adds none and just
        // lets a second pass. An icon counts while its centre is right of the left screen edge.
        int OffersInSightWith(int bannerCount)
        {
            while (banners.Count < bannerCount)
                banners.Add(Alerts.createAlert(eAlertSize.BIG, eAlertLevel.MEDIUM));
            game.Run(1);
            return icons.Count(icon => icon.ScreenRect.Center.X > 0);
        }

        Assert.Equal([3, 2, 0], [OffersInSightWith(4), OffersInSightWith(5), OffersInSightWith(8)]);

        Alerts.RemoveFromStack([.. banners]);
        Assert.Equal(3, OffersInSightWith(0));
    }

    [Fact]
    public void ABannerShowsItsWordsForAMomentOnly()
    {
        AlertPreset banner = Alerts.createAlert(eAlertSize.LITTLE, eAlertLevel.MEDIUM);
        banner.text = "News";

        game.Run(2.5);
        Assert.Equal(["News"], banner.Texts());
        game.Run(1);
        Assert.Empty(banner.Texts());
        Assert.InRange(banner.ScreenRect.Right, 1, 78);
    }

    [Fact]
    public void AShortfallSaysWhatIsMissingAndGoesByItself()
    {
        // The missing amount is rounded up, 11.2 to 12, because 11 more would still be too little.
        Shortfall.SayCash(11.2);

        Assert.Equal("Not enough cash\n<size=16>You need 12 more</size>", OverlayMessageManager.Required.ShownText);
        Assert.Single(game.Sound.Played, "Alert-Popup");
        game.Run(2.9);
        Assert.Empty(OverlayMessageManager.Required.Owner.Texts());
    }

    [Fact]
    public void BigBannersComeFirstAndStayWhenPressedWhileLittleOnesGo()
    {
        List<AlertPreset> pressed = [];
        AlertPreset big = Alerts.createAlert(eAlertSize.BIG, eAlertLevel.LOW, null, pressed.Add);
        AlertPreset older = Alerts.createAlert(eAlertSize.LITTLE, eAlertLevel.URGENT, null, pressed.Add);
        AlertPreset newer = Alerts.createAlert(eAlertSize.LITTLE, eAlertLevel.LOW, null, pressed.Add);
        game.Run(0.5);
        // Size decides before level: the urgent little banner comes after the big one of low
        // level. Among the little ones the newest is first, again whatever the level.
        Assert.Equal([big, newer, older], Alerts.Owner.FindAllBelow<AlertPreset>());

        game.World.Tap(big);
        game.World.Tap(newer);
        game.Run(0.5);

        Assert.Equal([big, newer], pressed);
        Assert.Equal([big, older], Alerts.Owner.FindAllBelow<AlertPreset>());
    }

    [Fact]
    public void TheNinthBannerWaitsUntilAnyIsRemoved()
    {
        AlertPreset[] all = [.. Enumerable.Range(0, 11).Select(_ => Alerts.createAlert(eAlertSize.LITTLE, eAlertLevel.LOW))];
        Assert.Equal(all[..8].Reverse(), Alerts.AlertsBeingShown);

        Alerts.RemoveFromStack(all[0], null);
        Assert.Equal(all[1..9].Reverse(), Alerts.AlertsBeingShown);

        // Banner 10 is still waiting at this point, yet removing it also lets banner 9 in. Nine
        // are then shown, 1 to 9, and none is left waiting.
        Alerts.RemoveFromStack(all[10]);
        Assert.Equal(all[1..10].Reverse(), Alerts.AlertsBeingShown);
        Assert.Empty(Alerts.AlertsHidden);
    }

    [Theory]
    [InlineData(0.08, 0, 0, 1)]
    [InlineData(0.3, 2, 2, 0)]
    [InlineData(2, 40, 60, 0)]
    public void AHeldButtonRepeatsFasterAndFasterAndItsReleaseDoesNotCountAsAClick(
        double seconds, int fewest, int most, int plainClicks)
    {
        (int repeats, int clicks) = (0, 0);
        var hold = new ButtonPressAndHold(() => repeats++);
        // The click handler runs while IsHolding is still true after a long press, which is how a
        // release is told from a plain click. The flag must be cleared afterwards.
        ShowOnTop(new Button(() => clicks += hold.IsHolding ? 0 : 1).Stretch().With(hold));

        // A drag from a point to itself is a still press. It lasts 4, 18 or 120 frames; 2 repeats
        // in 0.3 seconds would make about 13 in 2 seconds at a steady pace, so 40 or more proves
        // the speeding up.
        game.World.Drag(Screen.Bounds.Center, Screen.Bounds.Center, frames: (int)(seconds * 60));

        Assert.InRange(repeats, fewest, most);
        Assert.Equal((plainClicks, false), (clicks, hold.IsHolding));
    }

    [Fact]
    public void ATooltipTogglesAndATapAnywherePutsItAway()
    {
        var tooltip = new TooltipComponent();
        ShowOnTop(new Panel(TooltipComponent.Look).At(10, 10).With(tooltip));
        tooltip.Show();
        tooltip.Show();
        Assert.False(tooltip.IsVisible);

        tooltip.Show();
        game.Run(0.3);
        Assert.True(tooltip.IsVisible);
        game.World.TapAt(new Vector2(530, 10));
        Assert.False(tooltip.IsVisible);
    }

    private void ShowOnTop(Widget widget)
    {
        game.World.Root.AddChild(new Canvas(SortingLayer.Overlay).Holding(widget));
        game.Step();
    }
}
