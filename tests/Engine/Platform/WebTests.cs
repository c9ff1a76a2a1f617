/*
 * Sends web requests to a Server inside the process, so no network is used. Serve wraps a function
 * that gives, withholds or refuses the answer, and provides the world with a Web built on it.
 * Requests finish only when the world steps, so each test starts one, steps, and then reads its
 * result.
 */
using HttpStatusCode = System.Net.HttpStatusCode;

namespace Greenstack.Tests;

public class WebTests : WorldTest
{
    private const string Address = "https://example.test/thing";

    [Theory]
    [InlineData(HttpStatusCode.OK, null)]
    [InlineData(HttpStatusCode.TemporaryRedirect, "HTTP 307")]
    [InlineData(HttpStatusCode.NotFound, "HTTP 404")]
    public void AReplyArrivesAFrameLaterWithStatusHeadersAndBody(HttpStatusCode status, string? error)
    {
        var content = new StringContent("hello") { Headers = { LastModified = DateTimeOffset.UnixEpoch } };
        // The answer is ready at once, and yet the request isn't done before the next step. A 307
        // isn't followed but reported like other failing statuses, with the body still readable
        // and no transport error.
        Web web = Serve(_ => Task.FromResult(new HttpResponseMessage(status) { Content = content }));

        WebRequest request = web.Get(Address);
        Assert.False(request.IsDone);
        Step();

        Assert.True(request.IsDone);
        Assert.Equal(((int)status, error, "hello"), (request.Status, request.Error, request.Text));
        Assert.Null(request.TransportError);
        // The header was set on the content and is asked for in lower case, so the lookup covers
        // content headers and ignores case.
        Assert.Equal("Thu, 01 Jan 1970 00:00:00 GMT", request.Header("last-modified"));
    }

    [Fact]
    public void AReplyFarLargerThanAnythingTheGameAsksForIsRefusedBeforeItFillsTheMemory()
    {
        var content = new ByteArrayContent(new byte[10_000_000]);
        WebRequest request = Serve(_ => Task.FromResult(new HttpResponseMessage { Content = content })).Get(Address);
        Step();

        Assert.True(request.IsDone);
        Assert.NotNull(request.TransportError);
        // Ten million bytes are too many, and no part of them is handed over.
        Assert.Empty(request.Body);
    }

    [Fact]
    public void ASilentServerTimesOutByTheWorldsClockAndIsHungUpOn()
    {
        CancellationToken hangUp = default;
        Web web = Serve(token =>
        {
            hangUp = token;
            // This task never completes, so only the timeout can end the request. The token is
            // kept to see whether the connection is given up.
            return new TaskCompletionSource<HttpResponseMessage>().Task;
        });
        WebRequest request = web.Post(Address, [1], "application/json", timeout: 30);

        World.Step(29);
        Assert.False(request.IsDone);
        // 29 s was within the limit of 30, and 31 s is beyond it.
        World.Step(2);

        Assert.True(request.IsDone && request.HasTimedOut && hangUp.IsCancellationRequested);
        Assert.NotNull(request.Error);
    }

    [Theory]
    [InlineData(Address, "refused")]
    [InlineData("file:///etc/passwd", "Not a web address")]
    [InlineData("thing", "Not a web address")]
    public void FailuresBecomeErrorsNotExceptions(string address, string expected)
    {
        // The server would refuse whatever reaches it, so the other message shows that a bad
        // address was turned down before anything was sent.
        WebRequest request = Serve(_ => throw new HttpRequestException("refused")).Get(address);
        Step();

        Assert.True(request.IsDone);
        Assert.StartsWith(expected, request.TransportError);
    }

    private static Web Serve(Func<CancellationToken, Task<HttpResponseMessage>> answer) =>
        World.Provide(new Web(new Server(answer)));

    private sealed class Server(Func<CancellationToken, Task<HttpResponseMessage>> answer) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
            answer(cancellationToken);
    }
}
