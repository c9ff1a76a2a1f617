using System.Net.Http.Headers;

namespace Greenstack.Engine;

/// <summary>All web requests of a world, through one client whose handler may be local.</summary>
public sealed class Web(HttpMessageHandler handler) : IDisposable
{
    /// <summary>Many times the size of the design data, the largest file that the game asks for.</summary>
    private const int LargestReply = 8 << 20;

    // Time-outs are counted in the world's own time, by the request.
    private readonly HttpClient client = new(handler)
    {
        Timeout = Timeout.InfiniteTimeSpan,
        MaxResponseContentBufferSize = LargestReply,
    };

    public static Web Current => World.Get<Web>();

    /// <summary>Only absolute http and https addresses are ever requested or opened.</summary>
    public static Uri? ParseAddress(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) && uri.Scheme is "http" or "https" ? uri : null;

    /// <param name="timeout">In unscaled seconds. Without one the request waits until it is cancelled.</param>
    public WebRequest Get(string address, double? timeout = null) => Send(HttpMethod.Get, address, null, timeout);

    public WebRequest Head(string address, double? timeout = null) => Send(HttpMethod.Head, address, null, timeout);

    public WebRequest Post(string address, byte[] body, string contentType, double? timeout = null)
    {
        var content = new ByteArrayContent(body) { Headers = { ContentType = MediaTypeHeaderValue.Parse(contentType) } };
        return Send(HttpMethod.Post, address, content, timeout);
    }

    public void Dispose() => client.Dispose();

    private WebRequest Send(HttpMethod method, string address, HttpContent? content, double? timeout) =>
        new(cancellation => Exchange(method, address, content, cancellation), timeout);

    private async Task<WebReply> Exchange(HttpMethod method, string address, HttpContent? content, CancellationToken cancellation)
    {
        if (ParseAddress(address) is not { } uri)
            return WebReply.Failed($"Not a web address: {address}");
        try
        {
            using var message = new HttpRequestMessage(method, uri) { Content = content };
            using HttpResponseMessage response = await client.SendAsync(message, cancellation).ConfigureAwait(false);
            byte[] body = await response.Content.ReadAsByteArrayAsync(cancellation).ConfigureAwait(false);

            var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
            foreach ((string name, IEnumerable<string> values) in response.Headers.Concat(response.Content.Headers))
                headers[name] = string.Join(", ", values);
            return new WebReply((int)response.StatusCode, body, headers, null);
        }
        catch (Exception failure) when (failure is HttpRequestException or IOException or OperationCanceledException)
        {
            return WebReply.Failed(failure.Message);
        }
    }
}
