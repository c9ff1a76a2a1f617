/*
 * Checks what the player sees of the boot: how long its picture stays over the play scene, and
 * what the screen says when the boot fails. The timing test draws the world in each frame through
 * WatchUntil, so faults in drawing show up as complaints. The failure test breaks one thing,
 * boots, retries, and then reads the screen in each language.
 */
using System.Net;

namespace Greenstack.Tests;

public sealed class BootScreenTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly DrawList picture = new();

    private BootScreen? Shown => game.World.Root.FindBelow<BootScreen>();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The two ranges don't overlap: untouched, the picture goes after 1.4 seconds at the earliest,
    /// and with a tap by 1.39 at the latest.
    /// </summary>
    [Theory]
    [InlineData(false, 1.4, 2)]
    [InlineData(true, 0.5, 1.39)]
    public void TheBootPictureStaysForAMomentAfterAQuickBootAndATapShortensThat(bool taps, double atLeast, double atMost)
    {
        WatchUntil(() => GameScene.Instance is not null);
        game.Step();
        // The picture lies over the Settings button and catches the pointer, so a tap can't reach
        // the shop unseen.
        Assert.Equal("Boot picture", UiPointer.Current.HitAt(game.World.FindWidget("Settings").ScreenRect.Center)?.Name);
        if (taps)
            game.World.Tap("Boot picture");

        WatchUntil(() => Shown is null);

        Assert.InRange(FrameTime.RealNow, atLeast, atMost);
        Assert.Single(game.Sound.Played, SoundManager.ShopTrack);
        Assert.Empty(game.Complaints);
    }

    [Theory]
    [InlineData("offline", "preload-offline")]
    [InlineData("server", "preload-server")]
    [InlineData("save", "preload-save-unreadable")]
    public void EachFailureHasItsOwnWordsThatFitInEveryLanguage(string failure, string textKey)
    {
        game.Settings.Offline = failure == "offline";
        if (failure == "server")
            game.Answer("session/time", "", HttpStatusCode.BadGateway);
        if (failure == "save")
            game.Preferences.SetString(GameStateSaveManager.GameDataPrefsKey, "{ torn");
        game.Run(1);
        game.World.Tap("preload-retry");
        game.Run(1);

        // After a failed retry there must still be one screen, not a second on top of the first.
        SceneObject screen = Assert.Single(game.World.Root.FindAllBelow<BootScreen>()).Owner;
        foreach (SupportedLanguage language in Enum.GetValues<SupportedLanguage>())
        {
            // The table is swapped while the screen is up, so its texts have to follow the
            // language without a new boot.
            LocalizationData.TryTake(LocalizationData.DefaultTextData(language), language);
            game.Step();
            Assert.Contains(LocalizationController.GetText(textKey), screen.Texts());
            Assert.Empty(screen.FindOverflows());
        }

        game.World.Tap("preload-update");
        Assert.Equal(LocalizationController.GetText("message-no-page"), OverlayMessageManager.Required.ShownText);
    }

    private void WatchUntil(Func<bool> condition) => game.RunUntil(() =>
    {
        game.World.Draw(picture);
        return condition();
    });
}
