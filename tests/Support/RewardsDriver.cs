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
}
