using System.Text.Json;
using System.Text.Json.Nodes;

namespace Greenstack.Game;

/// <summary>One completed purchase, with its parsed receipt. Anything missing from the receipt is null or empty.</summary>
public sealed class IAPPurchaseInfo : BaseNonComponent
{
    private IAPPurchaseInfo(PurchaseEvent args) => purchaseEvent = args;

    public PurchaseEvent purchaseEvent { get; }

    public StoreProduct product => purchaseEvent.PurchasedProduct;

    public string productID => product.Definition.Id;

    /// <summary>The price in the design data; 0 for a product that isn't listed there.</summary>
    public double priceUSD => Math.Round(GameSettingsManager.FindIAPSetting(productID)?.PriceUSD ?? 0, 2);

    public string localCurrencyCode => product.IsoCurrencyCode;

    public double localCurrencyPrice => (double)product.LocalizedPrice;

    public string platformTransactionId => product.TransactionId;

    public JsonObject? androidReceiptDictionary => ParseObject(product.Receipt);

    public JsonObject? androidPayloadDictionary => ParseObject(androidReceiptDictionary?["Payload"]?.ToString());

    public string androidSignature => androidPayloadDictionary?["signature"]?.ToString() ?? "";

    public string androidOrderJson => androidPayloadDictionary?["json"]?.ToString() ?? "";

    public int GemsBefore { get; private set; }

    public int TokinsBefore { get; private set; }

    public int CratesBefore { get; private set; }

    public int BoostsBefore { get; private set; }

    /// <summary>What a gem pack has paid. By the time the purchase is unpacked, the same pack may pay less.</summary>
    public int GemsPaid { get; private set; }

    public static IAPPurchaseInfo FromPurchaseEvent(PurchaseEvent args) => new(args);

    /// <summary>Credits the goods, and notes what the player had before. False for a product that no table lists.</summary>
    public bool TryGrant()
    {
        StorePackageSetting? package = GameSettingsManager.FindStorePackage(productID);
        GemsBefore = GameState.Gems;
        TokinsBefore = GameState.Tokins;
        CratesBefore = package?.StoreChest?.OwnedCount ?? 0;
        BoostsBefore = package is null ? 0 : InventoryManager.CountItem(package.BoostKey);
        bool isListed = PurchaseGrant.TryGrant(productID);
        GemsPaid = GameState.Gems - GemsBefore;
        return isListed;
    }

    private static JsonObject? ParseObject(string? text)
    {
        try
        {
            return string.IsNullOrEmpty(text) ? null : JsonNode.Parse(text) as JsonObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
