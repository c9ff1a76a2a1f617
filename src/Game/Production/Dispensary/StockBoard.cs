namespace Greenstack.Game;

/// <summary>The chalk board that says how much there is to sell, or else what the shop is waiting for.</summary>
internal sealed class StockBoard(DispensaryController dispensary) : BaseComponent
{
    private const float TextX = 15;
    private const float WipingSeconds = 0.25f;
    private const int FramesBetweenLooks = 30;

    private readonly SortingGroup inStock = new();
    private readonly SortingGroup OutOfInventoryRoot = new();

    /// <summary>1 shows the stock, -1 the notice. One is wiped off before the other is written.</summary>
    private float side = -1;

    private string noticeKey = "shop-soldOut";

    protected override void OnAttach()
    {
        Owner.PlaceSprite("dispensary/menu-board", 0, 0);
        Owner.AddChildWith(inStock);
        inStock.Owner.Place(Words(() => "shop-inStock", 13, Palette.Hex(0xa9e8ff), height: 26), TextX, 14);
        var chalk = new TextStyle { Size = 23, Color = Palette.Hex(0xffd65c) };
        inStock.Owner.Place(new FigureRenderer(() => LocationState.Dispensary.Balance, chalk, new Vector2(78, 32)), TextX, -8);
        Owner.AddChildWith(OutOfInventoryRoot);
        TextRenderer notice = Words(() => noticeKey, 16, Palette.Hex(0xff9db8), height: 44);
        notice.Block.Wrap = true;
        OutOfInventoryRoot.Owner.Place(notice, TextX, 0).Owner.Rotation = 4;
    }

    protected override void OnLateUpdate()
    {
        if (dispensary.Art.WasSeen && TimeManager.ShouldUpdateThisFrame(FramesBetweenLooks, 7))
            noticeKey = ChooseNotice();

        float wanted = dispensary.IsOutOfInventory ? -1 : 1;
        side = dispensary.Art.WasSeen ? Math.Clamp(side + (wanted * 2 * FrameTime.Delta / WipingSeconds), -1, 1) : wanted;
        inStock.Alpha = Math.Max(0, side);
        OutOfInventoryRoot.Alpha = Math.Max(0, -side);
    }

    /// <summary>
    /// Names the room that is holding up the goods. If that is the dispensary itself, it is only waiting for the next load.
    /// </summary>
    private string ChooseNotice() => GameStateQuery.LowestProducingRole switch
    {
        _ when LocationState.AssignedPlotCount == 0 => "shop-soldOut",
        ManagerRoles.StockRoom => "shop-waitsForCart",
        ManagerRoles.Dispensary => "shop-moreSoon",
        _ => "shop-waitsForBuds",
    };

    private static TextRenderer Words(Func<string> key, float size, Color color, float height) =>
        new(new TextStyle { Size = size, Weight = FontWeight.SemiBold, Color = color }, new Vector2(78, height))
        {
            Source = () => LocalizationController.GetTextOrPackaged(key()),
        };
}
