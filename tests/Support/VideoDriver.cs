namespace Greenstack.Tests;

/// <summary>Watches the test video as a player does.</summary>
public static class VideoDriver
{
    /// <summary>Watches the requested video to its end, closes it, and waits for the reward.</summary>
    public static void WatchVideo(this TestGame game)
    {
        game.PlayVideoToItsEnd();
        game.World.Tap("label-done");
        game.Run(0.2);
    }

    /// <summary>Leaves the finished video on the screen.</summary>
    public static void PlayVideoToItsEnd(this TestGame game)
    {
        Assert.True(PopupController.Required.IsVisible(nameof(PopupTestVideo)), "No video is playing.");
        game.Run(Services.TestAdNetwork.VideoSeconds + 0.25, frame: 0.25);
    }

    /// <summary>Closes the video early, and waits until the game has given up on its reward.</summary>
    public static void BreakOffVideo(this TestGame game)
    {
        Assert.True(PopupController.Required.IsVisible(nameof(PopupTestVideo)), "No video is playing.");
        game.World.PressKey(Key.Escape);
        game.Run(5.5, frame: 0.1);
    }
}
