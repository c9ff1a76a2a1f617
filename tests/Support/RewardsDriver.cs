namespace Greenstack.Tests;

/// <summary>Steps that tests of crates and gifts share.</summary>
public static class RewardsDriver
{
    /// <summary>A new player has a free crate and a daily gift waiting, each with a banner. This removes both.</summary>
    public static TestGame WithoutWaitingGifts(this TestGame game)
    {
        game.State.LastFreeCrateCollectedStamp = TimeManager.Time + 3600;
        game.State.LastDailyRewardCollectTime = TimeManager.Time;
        DailyRewardAlertController.Required.CheckAlert();
        game.Run(0.5, frame: 0.1);
        return game;
    }

    /// <summary>Taps through the crate that is on the screen until it has closed.</summary>
    public static void Unpack(this TestGame game)
    {
        PopupCrateOpen screen = PopupController.Required.Find<PopupCrateOpen>()
            ?? throw new InvalidOperationException("No crate is shown.");
        for (int taps = 0; screen.IsVisible; taps++)
        {
            Assert.True(taps < 200, "The crate screen sticks.");
            screen.OnPlayerTap();
        }
        game.Run(0.3, frame: 0.1);
    }

    /// <summary>Leaves the thank-you screen for the summary of what was bought, and returns its cards.</summary>
    public static string UnpackPurchase(this TestGame game)
    {
        game.Run(0.5);
        game.World.Tap("purchase-show-me");
        PopupCrateOpen screen = PopupController.Required.Find<PopupCrateOpen>()!;
        while (screen.Summary is null)
            screen.OnPlayerTap();
        return string.Join(", ", screen.Summary.Items.Select(item => string.Join(' ', item.Texts())));
    }
}
