namespace Greenstack.Desktop;

/// <summary>
/// The real network. What a request contains, such as the player's save and sign-ins, is for the configured server alone, so only
/// requests without a body are sent on to where a redirect points.
/// </summary>
internal sealed class Internet() : DelegatingHandler(new SocketsHttpHandler())
{
    private readonly HttpMessageInvoker unredirected = new(new SocketsHttpHandler { AllowAutoRedirect = false });

    /// <summary>On another thread, because Windows may look for a proxy for seconds before the request becomes a task.</summary>
    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
        Task.Run(
            () => request.Content is null
                ? base.SendAsync(request, cancellationToken)
                : unredirected.SendAsync(request, cancellationToken),
            cancellationToken);

    protected override void Dispose(bool disposing)
    {
        if (disposing)
            unredirected.Dispose();
        base.Dispose(disposing);
    }
}
