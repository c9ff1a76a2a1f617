namespace Greenstack.Engine;

/// <summary>Where the local servers answer. No such host exists, so a request for one never leaves the device.</summary>
public static class LocalAddresses
{
    public const string Backend = "https://backend.greenstack.invalid";
    public const string ReceiptService = "https://receipts.greenstack.invalid";
    public const string ContentServer = "https://content.greenstack.invalid";
}
