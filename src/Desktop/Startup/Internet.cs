namespace Greenstack.Desktop;

/// <summary>
/// The real network. What a request contains, such as the player's save and sign-ins, is for the configured server alone, so only
/// requests without a body are sent on to where a redirect points.
/// </summary>
internal sealed class Internet() : DelegatingHandler(new SocketsHttpHandler())
{
    private readonly HttpMessageInvoker unredirected = new(new SocketsHttpHandler { AllowAutoRedirect = false });

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
        request.Content is null
            ? base.SendAsync(request, cancellationToken)
            : unredirected.SendAsync(request, cancellationToken);

    protected override void Dispose(bool disposing)
    {
        if (disposing)
            unredirected.Dispose();
        base.Dispose(disposing);
    }
}
