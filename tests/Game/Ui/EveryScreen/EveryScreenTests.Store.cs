namespace Greenstack.Tests;

public sealed partial class EveryScreenTests
{
    private static ScreenNotes StoreScreens => new()
    {
        [nameof(PopupTestPurchase)] = _ => IAPManager.Instance.BuyProductID("gems-6", null, null),
    };
}
