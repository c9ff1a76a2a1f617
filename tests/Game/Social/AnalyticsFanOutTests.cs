/*
 * Sends events through an AnalyticsManager and compares what three recorders receive before and
 * after Firebase is ready.
 */
namespace Greenstack.Tests;

public sealed class AnalyticsFanOutTests
{
    [Fact]
    public void FirebaseGetsAShortPlainListOnceItIsReadyAndTheOthersGetAll()
    {
        using var game = new TestGame();
        game.Step();
        var engine = (RecordingAnalytics)World.Get<IEngineAnalytics>();
        var firebase = (RecordingAnalytics)World.Get<IFirebaseAnalytics>();
        var hub = new AnalyticsManager();
        Dictionary<string, object> parameters = new() { ["nothing"] = null!, ["free"] = true, ["share"] = 0.5f };
        for (int i = 0; i < 18; i++)
            parameters[$"own{i}"] = i;

        hub.Send("too early");
        hub.OnFirebaseReady();
        hub.Send("in time", parameters);

        Assert.Single(engine.Named("too_early"));
        // The early event is not kept for Firebase, not even once it is ready.
        Assert.Empty(firebase.Named("too_early"));
        Assert.Equal(34, Assert.Single(game.Analytics.Named("in_time")).Count);
        Assert.Equal(34, Assert.Single(engine.Named("in_time")).Count);
        Dictionary<string, object> sent = Assert.Single(firebase.Named("in_time"));
        // Firebase's list stops at 25 entries. It begins with "free" because the null entry before
        // it is dropped, and ends among the values that the manager adds itself.
        Assert.Equal((25, "free", "tokins_earned"), (sent.Count, sent.Keys.First(), sent.Keys.Last()));
        // Flags reach Firebase as text, while numbers stay numbers.
        Assert.Equal(["True", 0.5f, 3], new[] { sent["free"], sent["share"], sent["own3"] });
        Assert.Equal(game.State.PlayerID, firebase.UserId);
    }
}
