using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Greenstack.Engine;

/// <summary>A request under way, to be polled from the main thread. It never finishes in the frame that sent it.</summary>
[SuppressMessage("Design", "CA1001", Justification = "A cancellation source without a timer holds nothing to release.")]
public sealed class WebRequest
{
    private readonly CancellationTokenSource cancellation = new();
    private readonly Task<WebReply> exchange;
    private readonly long sentInFrame = FrameTime.Frame;
    private readonly double deadline;
    private WebReply? reply;

    internal WebRequest(Func<CancellationToken, Task<WebReply>> send, double? timeout)
    {
        deadline = FrameTime.RealNow + (timeout ?? double.PositiveInfinity);
        exchange = send(cancellation.Token);
    }

    public bool IsDone
    {
        get
        {
            if (reply is null && FrameTime.Frame > sentInFrame)
                Poll();
            return reply is not null;
        }
    }

    public bool HasTimedOut { get; private set; }

    /// <summary>The HTTP status; 0 while there is no reply.</summary>
    public int Status => reply?.Status ?? 0;

    /// <summary>Why no reply came: no connection, a time-out, a cancellation.</summary>
    public string? TransportError => reply?.TransportError;

    /// <summary>
    /// The transport error, or else a status that means failure, as does a redirect that isn't followed; null when all went well.
    /// </summary>
    public string? Error => TransportError ?? (Status >= 300 ? $"HTTP {Status}" : null);

    public byte[] Body => reply?.Body ?? [];

    public string Text => Encoding.UTF8.GetString(Body).TrimStart('\uFEFF');

    /// <summary>For a routine to yield.</summary>
    public Wait UntilDone() => Wait.Until(() => IsDone);

    public string? Header(string name) => reply?.Headers.GetValueOrDefault(name);

    public void Cancel() => GiveUp("Request aborted");

    private void Poll()
    {
        if (exchange.IsCompleted)
        {
            reply = exchange.IsCompletedSuccessfully
                ? exchange.Result
                : WebReply.Failed(exchange.Exception?.GetBaseException().Message ?? "Request aborted");
        }
        else if (FrameTime.RealNow >= deadline)
        {
            HasTimedOut = true;
            GiveUp("Request timeout");
        }
    }

    private void GiveUp(string reason)
    {
        if (reply is not null)
            return;
        reply = WebReply.Failed(reason);
        cancellation.Cancel();
    }
}
