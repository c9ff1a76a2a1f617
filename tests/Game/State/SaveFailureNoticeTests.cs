namespace Greenstack.Tests;

public class SaveFailureNoticeTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ThePlayerHearsOfFailingSavesUnlessASecondTryWorks(bool recovers)
    {
        using var folder = new TempFolder();
        using var game = TestGame.Boot();
        Preferences store = World.Provide(new Preferences(folder.File("missing/prefs")));
        GameStateSaveManager.Instance.SaveLocal(game.State);
        Assert.False(store.FlushAndWait());
        game.Step();
        if (recovers)
            Directory.CreateDirectory(folder.File("missing"));

        game.Run(4, frame: 0.25);
        Assert.True(SpinWait.SpinUntil(() => store.WriteFailure is null == recovers, TimeSpan.FromSeconds(30)));
        game.Run(4, frame: 0.25);

        Assert.Equal(!recovers, PopupController.Required.IsVisible(nameof(PopupMessage)));
        Assert.Empty(game.World.Root.FindOverflows());
    }
}
