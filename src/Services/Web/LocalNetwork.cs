namespace Greenstack.Services;

/// <summary>
/// Takes the game's web requests: those for a local server's host go to that server, all others to the real network. So a real
/// server can be configured in place of a local one without changing any code.
/// </summary>
/// <param name="internet">The real network. If left out, other hosts can't be reached.</param>
public sealed class LocalNetwork(HttpMessageHandler? internet = null) : HttpMessageHandler
{
    private readonly Dictionary<string, ILocalServer> servers = [];
    private readonly HttpMessageInvoker? outside = internet is null ? null : new(internet);

    /// <summary>
    /// Lets the servers work on other threads, so that their files never hold up a frame.
    /// Without it every answer is ready when the next frame begins, which makes a run repeatable.
    /// </summary>
    public bool AnswersInBackground { get; init; }

    /// <summary>Asked first, to try out failures and delays. Unless it is null, its reply replaces the server's.</summary>
    public Func<HttpRequestMessage, Task<HttpResponseMessage>?>? Intercept { get; set; }

    public void Host(string address, ILocalServer server) => servers[new Uri(address).Host] = server;

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        if (Intercept?.Invoke(request) is { } intercepted)
            return intercepted;
        if (request.RequestUri is not { } address || !servers.TryGetValue(address.Host, out ILocalServer? server))
            return outside?.SendAsync(request, cancellationToken) ?? throw new HttpRequestException("Unknown host");

        string path = Uri.UnescapeDataString(address.AbsolutePath[1..]);
        if (server.Stalls(path))
            return new TaskCompletionSource<HttpResponseMessage>().Task.WaitAsync(cancellationToken);

        using var body = new MemoryStream();
        request.Content?.CopyTo(body, null, cancellationToken);
        byte[] bytes = body.ToArray();
        return AnswersInBackground ? Task.Run(Answer, cancellationToken) : Answer();

        Task<HttpResponseMessage> Answer()
        {
            try
            {
                // One request at a time, so that a server needs no locks of its own.
                lock (server)
                    return Task.FromResult(server.Answer(request.Method, path, bytes));
            }
            catch (NoAnswerException)
            {
                return new TaskCompletionSource<HttpResponseMessage>().Task.WaitAsync(cancellationToken);
            }
        }
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing)
            outside?.Dispose();
        base.Dispose(disposing);
    }
}
