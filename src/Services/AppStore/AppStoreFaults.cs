namespace Greenstack.Services;

/// <summary>The ways in which a developer can make the stand-ins around purchases fail.</summary>
public sealed class AppStoreFaults
{
    public bool WontStart { get; set; }

    public bool NoProducts { get; set; }

    public bool PaymentsDeclined { get; set; }

    /// <summary>The receipt service answers with a server error.</summary>
    public bool ReceiptsFail { get; set; }

    public bool ReceiptsRejected { get; set; }

    public bool AttributionFails { get; set; }

    public void OfferOn(Switchboard board)
    {
        board.AddSwitch("Store won't start", () => WontStart, isOn => WontStart = isOn);
        board.AddSwitch("No products", () => NoProducts, isOn => NoProducts = isOn);
        board.AddSwitch("Payments fail", () => PaymentsDeclined, isOn => PaymentsDeclined = isOn);
        board.AddSwitch("Receipts fail", () => ReceiptsFail, isOn => ReceiptsFail = isOn);
        board.AddSwitch("Receipts rejected", () => ReceiptsRejected, isOn => ReceiptsRejected = isOn);
        board.AddSwitch("Attribution fails", () => AttributionFails, isOn => AttributionFails = isOn);
    }
}
