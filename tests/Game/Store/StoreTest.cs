using Greenstack.Services;

namespace Greenstack.Tests;

/// <summary>Base of the store's tests: a new player past the tutorial, with the packaged tables and the test store.</summary>
public abstract class StoreTest : IDisposable
{
    protected TestGame Game { get; } = TestGame.Boot();

    protected GameState State => Game.State;

    protected AppStoreFaults Faults => Game.Services.AppStore.Faults;

    protected static PopupController Popups => PopupController.Required;

    /// <summary>Looked up again after every boot, so a test may change it.</summary>
    protected static GameSettings Design => GameSettingsManager.Instance.Settings;

    protected static string? Message => OverlayMessageManager.Required.ShownText;

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static void StartSale(int limit, string type = "Gems2x") => Design.Sales =
    [
        .. Design.Sales,
        new() { SaleId = type, SaleType = type, PurchaseLimit = limit, EndTimestamp = TimeManager.Time + 100 },
    ];

    protected void Tap(string name)
    {
        Game.Run(0.5);
        Game.World.Tap(name);
    }

    protected void TapPrice(string tile)
    {
        Game.Run(0.5);
        Game.World.Tap(Game.World.FindWidget(tile).FindBelow<PriceButton>()!);
    }

    protected PopupStore OpenStore(PopupStoreGoToSelection anchor = PopupStoreGoToSelection.DailyPromotion)
    {
        StoreDoor.Open(anchor);
        Game.Run(0.5);
        return Popups.Find<PopupStore>()!;
    }

    /// <summary>Buys on the test store's sheet, and leaves the thank-you screen open.</summary>
    protected void Buy(string productId)
    {
        IAPManager.Instance.BuyProductID(productId, null, null);
        Tap("test-store-buy");
        Game.Run(0.5);
    }
}
