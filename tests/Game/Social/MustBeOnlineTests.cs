/*
 * Plays out a return to the game after an absence while the device or the server can't be reached,
 * and checks that the blocking screen stays until a sync succeeds. Each test boots its own game,
 * breaks the connection first and only then calls StayAway, since the failure must already be
 * there on return.
 */
using System.Net;

namespace Greenstack.Tests;

public sealed class MustBeOnlineTests
{
    [Fact]
    public void TheOfflineScreenComesBackUntilASyncHasSucceeded()
    {
        using TestGame game = TestGame.Boot();
        game.Settings.Offline = true;
        game.StayAway(TimeSpan.FromHours(1));

        // Removing the popup is not enough to play on: within a second the game must put it back.
        PopupController.Required.RemoveAll();
        game.Run(1);

        Assert.True(PopupController.Required.IsVisible(nameof(PopupMustBeOnline)));
    }

    [Fact]
    public void TheScreenSaysWhetherTheDeviceOrTheServerFailsAndFitsInEveryLanguage()
    {
        using TestGame game = TestGame.Boot();
        // The device is online here but the server refuses, which needs other texts than the
        // offline case below.
        game.Answer("session/time", "", HttpStatusCode.ServiceUnavailable);
        game.StayAway(TimeSpan.FromHours(1));
        AssertSays("preload-server-title", "preload-server");

        game.Settings.Offline = true;
        game.World.Tap("preload-retry");
        AssertSays("popup-offline-title", "popup-offline-description");

        void AssertSays(params string[] textKeys)
        {
            game.Run(1);
            SceneObject screen = PopupController.Required.Find<PopupMustBeOnline>()!.Owner;
            foreach (SupportedLanguage language in Enum.GetValues<SupportedLanguage>())
            {
                // Texts are looked up anew for each language, after a step that lets the open
                // screen take them over.
                LocalizationData.TryTake(LocalizationData.DefaultTextData(language), language);
                game.Step();
                Assert.All(textKeys, key => Assert.Contains(LocalizationController.GetText(key), screen.Texts()));
                Assert.Empty(screen.FindOverflows());
            }
        }
    }

    [Fact]
    public void ComingBackOfflineBlocksPlayUntilARetrySucceedsAndThenPaysTheAbsence()
    {
        using TestGame game = TestGame.Boot();
        double rate = game.OpenShop("1").Rate();
        game.Settings.Offline = true;
        game.StayAway(TimeSpan.FromHours(2));
        game.Run(1);
        game.World.Tap("preload-retry");
        game.World.TapAt(new Vector2(20, 20));
        game.Run(1);

        Assert.True(PopupController.Required.IsVisible(nameof(PopupMustBeOnline)));
        // Less than ten seconds of income: the two hours must not be paid before the retry
        // succeeds.
        Assert.True(game.State.CurrentCountryState.Cash < 10 * rate);

        game.Settings.Offline = false;
        game.World.Tap("preload-retry");
        game.RunUntil(() => PopupController.Required.IsVisible(nameof(PopupIdleIncome)));

        Assert.False(PopupController.Required.IsVisible(nameof(PopupMustBeOnline)));
        // Dividing by the rate turns cash into seconds: two hours are 7200, and the tolerance
        // covers the seconds played meanwhile.
        Assert.Equal(7200, game.State.CurrentCountryState.Cash / rate, tolerance: 10);
    }
}
