/*
 * Checks the calendar of daily rewards, its popup and the banner that leads to it. Time passes
 * either by adding to TrackedTs, which is instant, or by running the game, which the banner needs
 * for its timers. The calendar's index starts at 1 and advances with each reward, returning to the
 * first day after the last.
 */
namespace Greenstack.Tests;

public sealed class DailyRewardTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    private static PopupController Popups => PopupController.Required;

    public void Dispose() => game.Dispose();

    [Fact]
    public void ThirtyDaysPayWhatTheyShowAndThenBeginAgain()
    {
        DailyRewardSetting[] days = GameSettingsManager.Instance.Settings.DailyRewards;
        // Without loot boxes the crates add nothing to the balances, which can then be compared
        // with the calendar's own amounts.
        GameSettingsManager.Instance.Settings.LootBoxes = [];
        int gems = game.State.Gems;

        foreach (DailyRewardSetting day in days)
        {
            Assert.Same(day, DailyRewardCalendar.TryCollect());
            // The next reward is ready 86,200 seconds after the last one. It is refused one second
            // earlier, and the loop then adds that second.
            game.State.TrackedTs += 86_199;
            Assert.Null(DailyRewardCalendar.TryCollect());
            game.State.TrackedTs += 1;
        }

        Assert.Same(days[0], DailyRewardCalendar.NextReward);
        Assert.Equal((Sum("Gems"), Sum("Buds")), (game.State.Gems - gems, game.State.Tokins));
        Assert.Equal(Sum("Boost"), game.State.InventoryState.Values.Sum());
        Assert.Equal(days.Count(day => day.RewardType == "Crate"), game.State.TotalCratesOpened);

        int Sum(string type) => days.Where(day => day.RewardType == type).Sum(day => day.Quantity);
    }

    [Theory]
    [InlineData("day-3", "You have this one already")]
    [InlineData("day-5", "Come back in")]
    [InlineData("day-6", "One day at a time!")]
    public void ACrateDayOpensItsCrateAndEveryOtherTapSaysWhyNot(string otherDay, string message)
    {
        // Day 4 holds a crate. Once it is collected, day 3 lies in the past, day 5 is next but has
        // to wait, and day 6 is too far ahead.
        game.State.DailyRewardCollectIndex = 4;
        game.Run(0.5, frame: 0.1);
        game.World.Tap(DailyRewardAlertController.Required.Alert!);
        game.Run(0.4, frame: 0.1);
        game.World.Tap("label-collect");
        game.Unpack();

        game.World.Tap(otherDay);

        Assert.StartsWith(message, OverlayMessageManager.Required.ShownText);
        Assert.Equal((5, 1), (game.State.GetDailyRewardIndex, game.State.TotalCratesOpened));
    }

    [Fact]
    public void AMisspeltCrateDoesNotBlockTheCalendar()
    {
        DailyRewardSetting day = DailyRewardCalendar.NextReward!;
        // Changes the setting itself, which the popup then reads. The wrong name must still count
        // as a crate and move the calendar from day 1 to day 2.
        day.RewardType = "Crate";
        day.RewardValue = "crate9";

        Popups.Create<PopupDailyRewards>().CollectButtonClicked();

        Assert.Equal((2, 1), (game.State.GetDailyRewardIndex, game.State.TotalStrainCratesOpened));
    }

    [Fact]
    public void TheBannerHasAPlaceBesideSevenOthers()
    {
        DailyRewardAlertController banner = DailyRewardAlertController.Required;
        banner.Alert!.Click();
        Popups.HideAll();
        while (AlertBannerController.Required.AlertsBeingShown.Count < 7)
            AlertBannerController.Required.createAlert(eAlertSize.LITTLE, eAlertLevel.MEDIUM);

        // Runs past the three minutes after which the banner returns, with seven others already in
        // place.
        game.Run(185, frame: 0.3);

        Assert.Contains(banner.Alert, AlertBannerController.Required.AlertsBeingShown.ToArray());
    }

    [Fact]
    public void TheBannerReturnsThreeMinutesAfterAVisitThatCollectedNothing()
    {
        DailyRewardAlertController banner = DailyRewardAlertController.Required;
        banner.Alert!.Click();
        // Closes the popup without collecting, as the reward would otherwise be gone and the
        // banner with it.
        Popups.HideAll();

        game.Run(175, frame: 0.3);
        Assert.Null(banner.Alert.OrNull());
        game.Run(10, frame: 0.3);
        Assert.NotNull(banner.Alert.OrNull());
    }
}
