/*
 * Sits in front of another server and classifies each path with FaultFor, then either returns a
 * made-up bad reply or passes the request on. The settings are read afresh for each request, so a
 * change on the switchboard counts from the next one.
 */
using System.Net;

namespace Greenstack.Services;

public enum BundleFault
{
    None,
    Fail,
    Damaged,
    Slow,
}

/// <summary>Stands in front of the content server, and makes the download of texts or of a town's look fail on demand.</summary>
public sealed class BundleFaults(ILocalServer server) : ILocalServer
{
    public BundleFault Fault { get; set; }

    public bool TextsFail { get; set; }

    public void OfferOn(Switchboard board)
    {
        board.AddSwitch("Texts fail", () => TextsFail, on => TextsFail = on);
        // The list index is cast to the enum, so labels and members must keep the same order.
        board.AddChoice(
            "Downloading a town's look (Game tab: Forget looks)",
            ["Works", "Fails", "Damaged", "Slow"],
            () => (int)Fault,
            index => Fault = (BundleFault)index);
    }

    public bool Stalls(string path) => FaultFor(path) == BundleFault.Slow;

    /// <summary>
    /// Slow gets the real answer here; only Stalls reports it.
    /// </summary>
    public HttpResponseMessage Answer(HttpMethod method, string path, byte[] body) => FaultFor(path) switch
    {
        BundleFault.Fail => new HttpResponseMessage(HttpStatusCode.ServiceUnavailable),
        BundleFault.Damaged => new HttpResponseMessage { Content = new StringContent("""{ "LocationId": "3", "Lo""") },
        _ => server.Answer(method, path, body),
    };

    /// <summary>
    /// AssetBundles/7/locations/3 has four parts and matches; AssetBundles/7/manifest.json has
    /// three, so it is never disturbed.
    /// </summary>
    private BundleFault FaultFor(string path) => path.Split('/') switch
    {
        ["AssetBundles", _, "locations", _] => Fault,
        ["Texts", ..] when TextsFail => BundleFault.Fail,
        _ => BundleFault.None,
    };
}
