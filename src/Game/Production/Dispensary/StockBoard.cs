namespace Greenstack.Game;

/// <summary>The chalk board that says how much there is to sell, or that there is nothing.</summary>
internal sealed class StockBoard(DispensaryController dispensary) : BaseComponent
{
    private const float TextX = 15;
    private const float WipingSeconds = 0.25f;

    private readonly SortingGroup inStock = new();
    private readonly SortingGroup OutOfInventoryRoot = new();

    /// <summary>1 shows the stock, -1 the notice; the one is wiped off before the other is written.</summary>
    private float side = -1;

    protected override void OnAttach()
    {
        Owner.PlaceSprite("dispensary/menu-board", 0, 0);
        Owner.AddChildWith(inStock);
        inStock.Owner.Place(Words("shop-inStock", 13, Palette.Hex(0xa9e8ff)), TextX, 14);
        var chalk = new TextStyle { Size = 23, Color = Palette.Hex(0xffd65c) };
        inStock.Owner.Place(new FigureRenderer(() => LocationState.Dispensary.Balance, chalk, new Vector2(78, 32)), TextX, -8);
        Owner.AddChildWith(OutOfInventoryRoot);
        OutOfInventoryRoot.Owner.Place(Words("shop-soldOut", 19, Palette.Hex(0xff9db8)), TextX, 0).Owner.Rotation = 6;
    }

    protected override void OnLateUpdate()
    {
        float wanted = dispensary.IsOutOfInventory ? -1 : 1;
        side = dispensary.Art.WasSeen ? Math.Clamp(side + (wanted * 2 * FrameTime.Delta / WipingSeconds), -1, 1) : wanted;
        (inStock.Alpha, OutOfInventoryRoot.Alpha) = (Math.Max(0, side), Math.Max(0, -side));
    }

    private static TextRenderer Words(string key, float size, Color color) =>
        new(new TextStyle { Size = size, Weight = FontWeight.SemiBold, Color = color }, new Vector2(78, 26))
        {
            Source = () => LocalizationController.GetText(key),
        };
}
