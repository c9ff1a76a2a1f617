using System.Collections.Specialized;
using System.Net;
using System.Text;
using System.Web;

namespace Greenstack.Services;

/// <summary>
/// Stands in for the service that verifies receipts: it answers 200 for one that the test store wrote, otherwise 400.
/// </summary>
public sealed class LocalReceiptService(TestReceipts receipts, AppStoreFaults faults) : ILocalServer
{
    public HttpResponseMessage Answer(HttpMethod method, string path, byte[] body)
    {
        if (method != HttpMethod.Post || path != "verify")
            return new HttpResponseMessage(HttpStatusCode.NotFound);
        if (faults.ReceiptsFail)
            return new HttpResponseMessage(HttpStatusCode.InternalServerError);

        NameValueCollection form = HttpUtility.ParseQueryString(Encoding.UTF8.GetString(body));
        bool isGenuine = !faults.ReceiptsRejected && receipts.IsGenuine(
            form["receipt"] ?? "", form["receiptSig"] ?? "", form["transactionId"] ?? "", form["productId"] ?? "");
        return new HttpResponseMessage(isGenuine ? HttpStatusCode.OK : HttpStatusCode.BadRequest);
    }
}
