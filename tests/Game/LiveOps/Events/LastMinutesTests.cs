/*
 * Puts the player into an event with about ten minutes left and checks what is still sold, offered
 * and announced. The constructor joins and moves the end, and each test starts from there, some
 * moving the end again. Boosts bought here are cut to the time that remains, so a second one would
 * add nothing and must be refused without cost.
 */
namespace Greenstack.Tests;

/// <summary>An event's boosts end with it, so long ones are of no use in its last minutes.</summary>
public sealed class LastMinutesTests : EventTest
{
    private readonly EventState record;

    public LastMinutesTests()
    {
        record = Join();
        // Ten minutes and five seconds: the spare seconds let screens open while the texts still
        // say 10 minutes, and explain the range of 590 to 605 in the checks.
        record.EventSetting!.EndTimestamp = TimeManager.Time + 605;
        Game.State.AddGems(500, false, "test");
    }

    private static string? Message => OverlayMessageManager.Required.ShownText;

    [Theory]
    [InlineData(0)]
    [InlineData(7200)]
    public void OneProfitBoostIsSoldForTheRestOfTheEventAndNoSecondOne(int secondsSinceTheLast)
    {
        // A negative time left means that the last boost ran out that long ago, here just now or
        // two hours earlier. Neither may affect how long the new one lasts.
        TimerManager.Instance.SetTimeLeft(GlobalAdBoostManager.Instance.LocationBoostTimerId(record.Key), -secondsSinceTheLast);
        Popups.Create<PopupBoostDetails>();
        Game.Run(1);
        Assert.Contains(Popups.Owner.Texts(), text => text.Contains("for 10 minutes"));
        int gems = Game.State.Gems;

        // The first press buys and the second only brings the message, so the price is taken once.
        for (int presses = 0; presses < 2; presses++)
            Game.World.Tap("Buy boost");
        Assert.Equal(
            (gems - GameSettingsManager.Instance.Defaults.GemCostProfitBoost, "This boost would last longer than the event."),
            (Game.State.Gems, Message));
        Assert.InRange(AdBoostOffer.TimeLeft, 590, 605);

        Game.Run(1);
        // Watching a video for the same boost must be refused as well, or the player would sit
        // through it for nothing.
        Game.World.Tap("label-watch");
        Game.Run(1);
        Assert.False(AdManager.Instance.IsVideoShowing);

        // Reminders are planned when the game is paused. A boost that lasts to the end can't be
        // renewed, so none may say that it has run out.
        Game.World.SetPaused(true);
        Assert.DoesNotContain(SocialDriver.StandIns.Reminders.Scheduled, reminder => reminder.Message.Contains("run out"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASecondGrowthBoostIsNeitherSoldNorUsedUp(bool isHeld)
    {
        const string key = "growth-3x-1h";
        ConsumableBoostSetting boost = GameSettingsManager.Instance.FindConsumableBoost(key)!;
        Assert.StartsWith("3x Growth Boost for 10 minutes", boost.Description);
        if (isHeld)
            InventoryManager.Required.AddItem(key, 2);
        int gems = Game.State.Gems;

        // Both attempts run in order on the same boost. With two in stock the first uses one and
        // leaves 1 with gems untouched; with none it is paid in gems.
        Assert.Equal([true, false], new[] { boost, boost }.Select(ConsumableBoostManager.Instance.BuyBoost).ToList());

        Assert.Equal(
            (isHeld ? gems : gems - boost.GemCost, isHeld ? 1 : 0),
            (Game.State.Gems, InventoryManager.Required.CountItem(key)));
        Assert.InRange(Assert.Single(record.ActiveBoosts).TimeLeft, 590, 605);

        StoreDoor.Open(PopupStoreGoToSelection.Boost);
        Game.Run(1.5, frame: 0.1);
        StoreBoostListItem item = Popups.Owner.FindAllBelow<StoreBoostListItem>().First(each => each.Boost == boost);
        Assert.Equal("ui/btn-grey", item.Owner.FindBelow<ColorButton>()!.Sprite?.Name);
    }

    [Fact]
    public void TheHostOffersNoBoostThatAlreadyLastsToTheEnd()
    {
        // Five minutes are left, so a ten-minute boost already covers them and the growth offer
        // would be useless.
        record.EventSetting!.EndTimestamp = TimeManager.Time + 300;
        ConsumableBoostManager.Instance.BuyBoost(GameSettingsManager.Instance.FindConsumableBoost("growth-2x-10m")!);
        AdOfferSetting gems = GameSettingsManager.Instance.FindAdOffer("ad-beach-gems")!;
        GameSettingsManager.Instance.Settings.AdOffers =
            [gems, GameSettingsManager.Instance.FindAdOffer("ad-beach-growth")!];
        // With no weight the gem offer would lose to any other valid one, so it is picked only if
        // the growth offer has been ruled out.
        gems.Weight = 0;

        Assert.Equal(gems, AdOfferManager.Instance.PickNextAdOffer());
    }

    [Fact]
    public void WhoQuitsIsToldUntilWhenTheShopsIncomeCounts()
    {
        PopupQuitGame quit = Popups.Create<PopupQuitGame>();
        Game.Run(0.2, frame: 0.1);
        Assert.Contains(quit.Owner.Texts(), text => text.StartsWith("The event ends in 10m"));

        // The event ends while the screen is open, so its text has to follow without being opened
        // again.
        record.EventSetting!.EndTimestamp = TimeManager.Time;
        Game.Step();
        Assert.DoesNotContain(quit.Owner.Texts(), text => text.StartsWith("The event"));
    }

    [Fact]
    public void TheBannerForFreeCratesShowsOnlyAtHome()
    {
        FreeCrateAlertController banner = Game.World.Root.FindBelow<FreeCrateAlertController>()!;
        // A crate is ready, so the banner's absence is due to the event and not to a lack of
        // crates.
        Assert.Equal((true, null), (FreeCrate.ReadyCount > 0, banner.Alert));

        Game.World.Tap("LeaveEvent");
        ArriveAt("1");
        Game.Run(1);
        Assert.NotNull(banner.Alert);
    }
}
