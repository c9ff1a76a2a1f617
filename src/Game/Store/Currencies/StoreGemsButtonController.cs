namespace Greenstack.Game;

/// <summary>What a store's gem button shows during a sale: the sale's clock, and "2x".</summary>
public sealed class StoreGemsButtonController : Widget
{
    public StoreGemsButtonController()
    {
        TextStyle style = TextStyles.On(Tone.Red, 13.5f);
        Ribbon ribbon = Ribbon.Sale(null);
        ribbon.AddChild(new CountdownLabel(static () => PurchaseQuery.DoublingSale?.TimeRemaining ?? 0, style).Stretch());
        ribbon.Offset = new Vector2(0, 6);
        this.Stretch().ShownWhen(static () => PurchaseQuery.DoublingSale is not null)
            .Holding(ribbon, new Label("2x", style with { Size = 17 }).Pin(Anchor.Top, 28, 20));
    }
}
