namespace Greenstack.Game;

/// <summary>
/// The large button with a price in real money. A spinner replaces it while the store is processing the purchase.
/// </summary>
public sealed class BuyButton : Widget
{
    private readonly TextButton button;

    public BuyButton(Action onClick)
    {
        button = new TextButton(Tone.Orange, null, onClick) { Name = "Buy", TextSize = 25, Pays = true };
        button.AddChild(new ButtonShine(static () => true));
        this.Sized(270, 64).Holding(button.Stretch().ShownWhen(() => !IsBusy), new Spinner(50).ShownWhen(() => IsBusy));
    }

    public string Price { get => button.Caption.text; set => button.Caption.text = value; }

    public bool IsBusy { get; private set; }

    /// <summary>This button tells the player about a failure. Success may come after the screen has closed.</summary>
    public void Buy(string productId, Action<IAPPurchaseInfo> onSuccess)
    {
        if (IsBusy)
            return;
        IsBusy = true;
        IAPManager.Instance.BuyProductID(productId, Succeed, Fail);

        void Succeed(IAPPurchaseInfo purchase)
        {
            IsBusy = false;
            onSuccess(purchase);
        }

        void Fail()
        {
            IsBusy = false;
            IAPManager.SayPurchaseFailed();
        }
    }
}
