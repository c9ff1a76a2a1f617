/*
 * Looks up each call's path in a table of endpoints, which the constructor fills through Map,
 * partly by way of CloudSaves and Coupons. Answer checks the signature, unpacks the fields, runs
 * the endpoint and sends its result with the server's time. Bad calls and file errors become an
 * HTTP status with an error text.
 */
using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Greenstack.Services;

/// <summary>
/// The game's backend, run locally: it checks the signature of each call and passes it to the endpoint for its path.
/// </summary>
public sealed class LocalBackend : ILocalServer
{
    private readonly Dictionary<string, Func<BackendCall, JsonObject>> endpoints = [];
    private readonly string signingSalt;

    /// <param name="folder">Where the backend keeps its data.</param>
    public LocalBackend(string folder, string signingSalt, TimeProvider clock)
    {
        this.signingSalt = signingSalt;
        Store = new BackendStore(folder);
        Clock = new ServerClock(clock, Store);
        // Returns no data of its own, because Answer adds the time to each successful reply.
        Map("players/session/time", _ =>
        {
            Clock.Remember();
            return [];
        });
        Saves = new CloudSaves(Store).MapOn(this);
        // Receives this backend before the constructor has ended, so the store, clock and saves
        // have to be set by now.
        Players = new PlayerEndpoints(this);
        new Coupons(Store).MapOn(this);
    }

    public BackendStore Store { get; }

    public CloudSaves Saves { get; }

    public PlayerEndpoints Players { get; }

    public ServerClock Clock { get; }

    /// <summary>The server's time in epoch seconds.</summary>
    public double Now => Clock.Now;

    /// <summary>
    /// Adds an endpoint, which turns a call into the "data" of its reply or refuses it with a <see cref="BadCallException"/>.
    /// </summary>
    public void Map(string path, Func<BackendCall, JsonObject> endpoint) => endpoints[path] = endpoint;

    public HttpResponseMessage Answer(HttpMethod method, string path, byte[] body)
    {
        if (!endpoints.TryGetValue(path, out Func<BackendCall, JsonObject>? endpoint))
            return Refuse(HttpStatusCode.NotFound, $"There is no endpoint '{path}'.");
        if (method != HttpMethod.Post)
            return Refuse(HttpStatusCode.MethodNotAllowed, "Calls are posted.");
        try
        {
            // The data is itself a JSON text inside the envelope, as in
            // {"data":"{\"playerId\":\"p1\"}","signature":"..."}. The signature covers that text
            // character for character, so it is checked before the text is parsed.
            Dictionary<string, string> envelope = ReadTexts(body);
            if (envelope.GetValueOrDefault("data") is not { } data || envelope.GetValueOrDefault("signature") != Sign(data))
                return Refuse(HttpStatusCode.Forbidden, "The signature is wrong.");
            // The time is read once, so the endpoint works with the same moment that the reply
            // reports.
            var call = new BackendCall(ReadTexts(Encoding.UTF8.GetBytes(data)), Now);
            return Reply(HttpStatusCode.OK, new JsonObject { ["data"] = endpoint(call), ["time"] = call.Now });
        }
        catch (Exception failure) when (failure is JsonException or BadCallException)
        {
            return Refuse(HttpStatusCode.BadRequest, failure.Message);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return Refuse(HttpStatusCode.InternalServerError, failure.Message);
        }
    }

    /// <summary>
    /// Takes a flat object of texts: a number, as in {"level":3}, throws a JsonException, which
    /// Answer turns into a 400.
    /// </summary>
    private static Dictionary<string, string> ReadTexts(byte[] json) =>
        JsonSerializer.Deserialize<Dictionary<string, string>>(json) ?? [];

    private static HttpResponseMessage Refuse(HttpStatusCode status, string reason) =>
        Reply(status, new JsonObject { ["error"] = reason });

    private static HttpResponseMessage Reply(HttpStatusCode status, JsonObject body) =>
        new(status) { Content = new StringContent(body.ToJsonString(), Encoding.UTF8, "application/json") };

    /// <summary>
    /// Callers have to put the salt first and send lower-case hex, since Answer compares the texts
    /// exactly.
    /// </summary>
    private string Sign(string data) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(signingSalt + data)));
}
