/*
 * Checks what an ApiRequest sends and which result reaches its callback. The test game answers
 * from its own backend, with a canned reply, or not at all when Intercept returns a task that
 * never ends. Call sends the request and runs the game until the response is there, so the tests
 * can read it like a return value.
 */
using System.Net;
using System.Text.Json.Nodes;
using Greenstack.Services;

namespace Greenstack.Tests;

public sealed class ApiRequestTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheCallersFieldsComeFirstAndTheCommonOnesAreSignedWithThem()
    {
        BackendCall? received = null;
        // Mapped without the slash that the request's path begins with, so both spellings have to
        // meet.
        game.Services.Backend.Map("echo", call =>
        {
            received = call;
            return new JsonObject { ["count"] = 3, ["list"] = new JsonArray(1, 2) };
        });
        game.State.AddPlayerMetaData(FirebaseManager.TokenKey, "token");
        var request = new ApiRequest("/echo");
        request.AddField("name", "Zoë \"<&>\"");
        request.AddField("platform", "mine");
        request.AddField("playerId", "other");
        request.AddField("empty", null);

        ApiResponse response = Call(request);

        Assert.NotNull(received);
        // The caller's fields keep their places, but their values are settled one by one: platform
        // is replaced by the game's own, playerId stays the caller's, and null is sent as empty
        // text.
        Assert.Equal(
            ["name", "platform", "playerId", "empty", "clientTs", "playGamesId", "fireAuth", "appVersion"], received.Fields.Keys);
        Assert.Equal(["Zoë \"<&>\"", "Android", "other", ""], received.Fields.Values.Take(4));
        Assert.Equal(3L, response.Get("count"));
        Assert.Equal("[1,2]", response.GetText("list"));
        Assert.Equal(received.Now, response.responseServerTime);
    }

    /// <summary>
    /// Data must be an object or a text that holds one; null, a list, a missing value, a leading
    /// space or a cut-off reply is invalid. A time that is no finite number becomes 0 without
    /// spoiling the reply. Status 500 fails even with good data, and an empty reply counts as a
    /// timeout.
    /// </summary>
    [Theory]
    [InlineData("""{"data":{},"time":"12.5"}""", 200, ApiError.None, 12.5)]
    [InlineData("""{"data":"{\"a\":1}","time":"soon"}""", 200, ApiError.None, 0)]
    [InlineData("""{"data":{},"time":"Infinity"}""", 200, ApiError.None, 0)]
    [InlineData("""{"data":{},"time":5}""", 500, ApiError.WwwError, 0)]
    [InlineData("""{"data":null}""", 200, ApiError.InvalidResponse, 0)]
    [InlineData("""{"data":[]}""", 200, ApiError.InvalidResponse, 0)]
    [InlineData(""" {"data":{}}""", 200, ApiError.InvalidResponse, 0)]
    [InlineData("""{"data":""", 200, ApiError.InvalidResponse, 0)]
    [InlineData("{}", 200, ApiError.InvalidResponse, 0)]
    [InlineData("""{"data":{"name":"\ud800"}}""", 200, ApiError.InvalidResponse, 0)]
    [InlineData("""{"data":{"count":1e999}}""", 200, ApiError.None, 0)]
    [InlineData("", 200, ApiError.Timeout, 0)]
    public void EveryReplyReachesTheCallbackWithItsKind(string reply, int status, ApiError kind, double time)
    {
        game.Answer("probe", reply, (HttpStatusCode)status);
        ApiResponse response = Call(new ApiRequest("probe"));

        Assert.Equal((kind, kind == ApiError.None, time), (response.error, response.success, response.responseServerTime));
    }

    [Fact]
    public void AnUnansweredRequestTimesOutAndACancelledOneFails()
    {
        // This task never completes, so only the timeout of 2 seconds or the later Cancel can end
        // a request.
        game.Intercept = _ => new TaskCompletionSource<HttpResponseMessage>().Task;
        ApiResponse late = Call(new ApiRequest("probe") { requestTimeout = 2 });
        Assert.Equal(ApiError.Timeout, late.error);
        Assert.InRange(late.requestTime, 2, 2.2);

        var request = new ApiRequest("probe");
        CoroutineManager.DoLater(request.Cancel, 1);
        Assert.Equal(ApiError.WwwError, Call(request).error);
    }

    [Fact]
    public void TheBackendKeepsASaveOnlyUnderTheRightSignature()
    {
        const string HostileId = "../../player";
        Assert.True(Save("{}").success);
        // Requests are now signed with another salt than the backend checks against, so the second
        // save is refused and the first one stays.
        World.Provide(game.Settings with { SigningSalt = "another" });
        Assert.Equal(ApiError.WwwError, Save("forged").error);

        Assert.Equal("{}", game.Services.Backend.Saves.Find(HostileId));
        // As a path the id would climb two folders. The search covers the whole data folder, and
        // the one file it finds must lie directly in saves.
        string file = Assert.Single(Directory.GetFiles(DataFolder.Current.Path, "*player.json", SearchOption.AllDirectories));
        Assert.Equal("saves", Path.GetFileName(Path.GetDirectoryName(file)));

        ApiResponse Save(string state)
        {
            var request = new ApiRequest("players/data/save");
            request.AddField("playerId", HostileId);
            request.AddField("state", state);
            return Call(request);
        }
    }

    /// <summary>
    /// Sets the callback before Send and requires that nothing arrives during Send itself. Single
    /// then fails if the callback has been called twice by the time the run stops.
    /// </summary>
    private ApiResponse Call(ApiRequest request)
    {
        List<ApiResponse> responses = [];
        request.callback = responses.Add;
        request.Send();
        Assert.Empty(responses);
        game.RunUntil(() => responses.Count > 0);
        return Assert.Single(responses);
    }
}
