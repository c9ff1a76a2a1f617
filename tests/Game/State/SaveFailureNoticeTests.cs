/*
 * Checks when the player is told that saves fail. Each test provides a Preferences store in a
 * temporary folder, makes its writes fail through the Fail helper, and then lets game time pass to
 * see whether the message popup comes up. Deleting the obstacle lets the store write again.
 */
namespace Greenstack.Tests;

public sealed class SaveFailureNoticeTests : IDisposable
{
    private readonly TempFolder folder = new();
    private readonly TestGame game = TestGame.Boot();

    private static PopupController Popups => PopupController.Required;

    /// <summary>
    /// A directory of this name takes the place of the file that the store has to write, so every
    /// write fails until it is deleted.
    /// </summary>
    private string Obstacle => folder.File("prefs.tmp");

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ThePlayerHearsOfFailingSavesUnlessASecondTryWorks(bool recovers)
    {
        Preferences store = World.Provide(new Preferences(folder.File("prefs")));
        Fail(store);
        if (recovers)
            Directory.Delete(Obstacle);

        game.Run(4, frame: 0.25);
        // The store's retry takes real time, not game time, so the test waits for it before it
        // runs the frames in which a notice could appear.
        Assert.True(SpinWait.SpinUntil(() => store.WriteFailure is null == recovers, TimeSpan.FromSeconds(30)));
        game.Run(4, frame: 0.25);

        Assert.Equal(!recovers, Popups.IsVisible(nameof(PopupMessage)));
        Assert.Empty(game.World.Root.FindOverflows());
    }

    [Fact]
    public void AFailureThatEndsBehindAnotherScreenIsNotAnnounced()
    {
        Preferences store = World.Provide(new Preferences(folder.File("prefs")));
        Popups.Create<PopupSettings>();
        Fail(store);
        // The failure lasts 8 seconds under the settings screen and is over before that closes, so
        // there is nothing left to announce.
        game.Run(8, frame: 0.25);
        Directory.Delete(Obstacle);
        Assert.True(store.FlushAndWait());

        Popups.HideAll();
        game.Run(2, frame: 0.25);

        Assert.False(Popups.IsVisible(nameof(PopupMessage)));
    }

    [Fact]
    public void ASecondSpellOfFailuresIsAnnouncedToo()
    {
        Preferences store = World.Provide(new Preferences(folder.File("prefs")));
        for (int spell = 1; spell <= 2; spell++)
        {
            Fail(store);
            game.RunUntil(() => Popups.IsVisible(nameof(PopupMessage)), frame: 0.25);
            Popups.HideAll();
            Directory.Delete(Obstacle);
            Assert.True(store.FlushAndWait());
            // The game has to see that saving works again, or the next failure would count as part
            // of the same spell.
            game.Run(1);
        }
    }

    [Fact]
    public void TheNoticeStaysUntilItHasBeenReadAndComesAgainLater()
    {
        Fail(World.Provide(new Preferences(folder.File("prefs"))));
        game.RunUntil(() => Popups.IsVisible(nameof(PopupMessage)), frame: 0.25);
        game.Run(400, frame: 0.25);
        // A tap beside the popup must not close it; only its button does.
        game.World.TapAt(new Vector2(20, 200));
        Assert.True(Popups.IsVisible(nameof(PopupMessage)));

        game.World.Tap("label-ok");
        game.Run(60, frame: 0.25);
        Assert.False(Popups.IsVisible(nameof(PopupMessage)));
        game.RunUntil(() => Popups.IsVisible(nameof(PopupMessage)), atMostSeconds: 300, frame: 0.25);
    }

    private void Fail(Preferences store)
    {
        Directory.CreateDirectory(Obstacle);
        GameStateSaveManager.Instance.SaveLocal(game.State);
        // A false result proves that the write was tried and failed, before the game gets a frame
        // to notice it.
        Assert.False(store.FlushAndWait());
        game.Step();
    }
}
