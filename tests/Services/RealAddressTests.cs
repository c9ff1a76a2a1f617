using System.Collections.Concurrent;
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Greenstack.Services;

namespace Greenstack.Tests;

public sealed class RealAddressTests : IDisposable
{
    private const string Salt = "a salt of its own";

    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly TempFolder folder = new();
    private readonly ConcurrentQueue<string> requests = new();

    public void Dispose()
    {
        listener.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void TheGameBootsFromServersAtConfiguredAddresses()
    {
        var remote = new LocalServices(folder.Path, Salt, TimeProvider.System);
        remote.Backend.Clock.Offset = TimeSpan.FromDays(1000);
        remote.ContentServer.Publish("Texts/51/Texts_English.json", """{ "label-day": "sol" }""");
        listener.Start();
        new Thread(() => Serve(remote)) { IsBackground = true }.Start();
        string host = $"http://{listener.LocalEndpoint}";
        var settings = new AppSettings { BackendUrl = $"{host}/api/", ContentServerUrl = $"{host}/cdn", SigningSalt = Salt };

        using var game = new TestGame(settings with { SkipTutorial = true }, () => new SocketsHttpHandler { UseProxy = false });
        game.RunUntil(HasBooted, frame: 0.005);

        Assert.Equal(remote.Backend.Now, game.State.InstallTimestamp, tolerance: 300);
        Assert.Contains("POST /api/players/session/time", requests);
        Assert.Contains($"GET /cdn/Config/{BuildInfoManager.ConfigLoadVersion}.android/Config.json", requests);
        Assert.NotEmpty(LocalizationLoadManager.RemoteTextLastModified);

        static bool HasBooted()
        {
            // Sockets take real time, so the game's time-outs mustn't run any faster.
            Thread.Sleep(10);
            return GameScene.Instance is not null && LocalizationController.GetText("label-day") == "sol";
        }
    }

    private void Serve(LocalServices remote)
    {
        try
        {
            while (true)
            {
                using TcpClient client = listener.AcceptTcpClient();
                Answer(client.GetStream(), remote);
            }
        }
        catch (Exception closed) when (closed is SocketException or IOException or InvalidOperationException)
        {
            // The test is over.
        }
    }

    /// <summary>Just enough HTTP: one request per connection, and the first part of its path names the server.</summary>
    private void Answer(NetworkStream stream, LocalServices remote)
    {
        const string LengthHeader = "Content-Length:";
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

        if (body.Length > 0)
            reader.ReadBlock(body);
        string[] parts = path.Split('/', 3);
        ILocalServer server = parts[1] == "api" ? remote.Backend : remote.ContentServer;
        using HttpResponseMessage reply = server.Answer(new HttpMethod(method), parts[2], Encoding.Latin1.GetBytes(body));
        stream.Write(Encoding.Latin1.GetBytes($"HTTP/1.1 {(int)reply.StatusCode} -\r\nConnection: close\r\n"));
        if (reply.Content.Headers.LastModified is { } date)
            stream.Write(Encoding.Latin1.GetBytes($"Last-Modified: {date:R}\r\n"));
        stream.Write("\r\n"u8);
        reply.Content.CopyTo(stream, null, CancellationToken.None);
    }
}
