/*
 * Runs the game against real HTTP addresses on the loopback interface. The constructor starts a
 * listener and a background thread, on which Serve accepts connections and Answer passes requests
 * to the backend or the content server of one LocalServices. Launch points a game at those
 * addresses, RunUntil steps it while the sockets work, and the tests then look at the game's state
 * and at the queue of requests that arrived.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Greenstack.Desktop;
using Greenstack.Services;

namespace Greenstack.Tests;

public sealed class RealAddressTests : IDisposable
{
    private const string Salt = "a salt of its own";

    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly TempFolder folder = new();
    /// <summary>
    /// Filled by the serving thread while the test's own thread reads it.
    /// </summary>
    private readonly ConcurrentQueue<string> requests = new();
    private readonly LocalServices remote;
    private readonly string host;

    public RealAddressTests()
    {
        // A proxy for the internet can't reach this address.
        HttpClient.DefaultProxy = new WebProxy();

        remote = new LocalServices(folder.Path, Salt, TimeProvider.System);
        listener.Start();
        // Port 0 lets the system choose a free port, which LocalEndpoint knows only after Start.
        host = $"http://{listener.LocalEndpoint}";
        new Thread(Serve) { IsBackground = true }.Start();
    }

    /// <summary>
    /// Closing the listener makes a blocked AcceptTcpClient throw, which ends the serving thread.
    /// </summary>
    public void Dispose()
    {
        listener.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void TheGameBootsFromServersAtConfiguredAddresses()
    {
        // Far from the device's time, so the install time checked below can only match if the game
        // took its time from the backend.
        remote.Backend.Clock.Offset = TimeSpan.FromDays(1000);
        remote.ContentServer.Publish("Texts/51/Texts_English.json", """{ "label-day": "sol" }""");

        using TestGame game = Launch("api/", "cdn");
        RunUntil(game, () => GameScene.Instance is not null && LocalizationController.GetText("label-day") == "sol");

        Assert.Equal(remote.Backend.Now, game.State.InstallTimestamp, tolerance: 300);
        Assert.Contains("POST /api/players/session/time", requests);
        Assert.Contains($"GET /cdn/Config/{BuildInfoManager.ConfigLoadVersion}.android/Config.json", requests);
        Assert.NotEmpty(LocalizationLoadManager.RemoteTextLastModified);
    }

    [Fact]
    public void ARedirectIsFollowedByDownloadsButNeverGetsWhatThePlayerSends()
    {
        using TestGame game = Launch("moved/api", "moved/cdn");
        // Stops at an error too, because the scene isn't expected to appear here.
        RunUntil(game, () => GameScene.Instance is not null || PreloaderScene.Instance?.Error is not null);

        Assert.Equal("time sync failed", PreloaderScene.Instance?.Error);
        Assert.DoesNotContain(requests, request => request.StartsWith("POST /api"));
        // The path without "moved" shows that the download went on to the new address.
        RunUntil(game, () => requests.Contains("GET /cdn/AssetBundles/1/manifest.json"));
    }

    [Theory]
    [InlineData("Play Games")]
    [InlineData("Facebook")]
    public void PlayersWithTheSameSimulatedAccountAreNotOfferedEachOthersGames(string service)
    {
        // Both rounds share one remote, so the first player's save is still there when the second
        // player searches.
        for (int player = 0; player < 2; player++)
        {
            using TestGame game = Launch("api", "cdn");
            RunUntil(game, () => QuietMoment.IsShopInView);
            game.Press("Settings");
            game.Press(service);
            game.Press("popup-signin-succeed");
            RunUntil(game, () => remote.Backend.Saves.Find(game.State.PlayerID)?.Contains("_id") == true);

            game.Press("popup-settings-find-save");
            RunUntil(game, () => !PopupController.Required.Owner.Texts().Contains("Looking for your game…"));
            Assert.Contains("Only clouds up here", PopupController.Required.Owner.Texts());
            Assert.Empty(game.State.Friends!);
        }
    }

    /// <summary>Sockets take real time, so the game's time-outs mustn't run any faster.</summary>
    private static void RunUntil(TestGame game, Func<bool> condition) => game.RunUntil(
        () =>
        {
            // Sleeps 10 ms for a frame of 5 ms, so game time runs at about half speed at most.
            Thread.Sleep(10);
            return condition();
        },
        frame: 0.005);

    private TestGame Launch(string backend, string content) => new(
        new()
        {
            BackendUrl = $"{host}/{backend}",
            ContentServerUrl = $"{host}/{content}",
            SigningSalt = Salt,
            SkipTutorial = true,
        },
        () => new Internet());

    private void Serve()
    {
        try
        {
            while (true)
            {
                using TcpClient client = listener.AcceptTcpClient();
                Answer(client.GetStream());
            }
        }
        catch (Exception closed) when (closed is SocketException or IOException or InvalidOperationException)
        {
            // The test is over.
        }
    }

    /// <summary>
    /// Just enough HTTP: one request per connection, and the first part of its path names the server, or says that it has moved.
    /// </summary>
    private void Answer(NetworkStream stream)
    {
        const string LengthHeader = "Content-Length:";
        // Latin1 maps each byte to one character and back, so Content-Length counts characters as
        // well and the body's bytes survive the round trip.
        using var reader = new StreamReader(stream, Encoding.Latin1);
        if (reader.ReadLine()?.Split(' ') is not [string method, string target, _])
            return;
        string path = target.Split('?')[0];
        requests.Enqueue($"{method} {path}");

        char[] body = [];
        while (reader.ReadLine() is { Length: > 0 } header)
        {
            if (header.StartsWith(LengthHeader, StringComparison.Ordinal))
                body = new char[int.Parse(header[LengthHeader.Length..], CultureInfo.InvariantCulture)];
        }

        // ReadBlock waits for the whole body, which may arrive in pieces.
        if (body.Length > 0)
            reader.ReadBlock(body);
        // "/cdn/Config/a.json" becomes "", "cdn" and "Config/a.json".
        string[] parts = path.Split('/', 3);
        if (parts[1] == "moved")
        {
            // 307 tells a client to repeat the same method and body at the new address, so one
            // that followed it would send its POST again. "/moved/api/x" leads to "/api/x".
            stream.Write(Encoding.Latin1.GetBytes($"HTTP/1.1 307 -\r\nConnection: close\r\nLocation: /{parts[2]}\r\n\r\n"));
            return;
        }

        ILocalServer server = parts[1] == "api" ? remote.Backend : remote.ContentServer;
        using HttpResponseMessage reply = server.Answer(new HttpMethod(method), parts[2], Encoding.Latin1.GetBytes(body));
        // No length is sent: the end of the connection marks the end of the body.
        stream.Write(Encoding.Latin1.GetBytes($"HTTP/1.1 {(int)reply.StatusCode} -\r\nConnection: close\r\n"));
        if (reply.Content.Headers.LastModified is { } date)
            stream.Write(Encoding.Latin1.GetBytes($"Last-Modified: {date:R}\r\n"));
        stream.Write("\r\n"u8);
        reply.Content.CopyTo(stream, null, CancellationToken.None);
    }
}
