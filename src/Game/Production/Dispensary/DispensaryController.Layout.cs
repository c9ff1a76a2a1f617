namespace Greenstack.Game;

// Where everything in the dispensary stands.
public sealed partial class DispensaryController
{
    /// <summary>The most telling part of <see cref="ShopRoom{T}.Art"/> for a picture: counter, line and door.</summary>
    public static readonly Rect Showpiece = Rect.FromEdges(36, 18, 490, 250);

    private readonly RisingFigures takings = new() { LetterSize = 19, Seconds = 1.2f };

    private readonly TextRenderer signText =
        new(TextStyles.Title, new Vector2(156, 40)) { Source = static () => LocalizationController.GetText("shop-sign") };

    /// <summary>
    /// From the counter along the mat and through the door. Those for whom there is no room wait outside, at its end.
    /// </summary>
    public AnchorPath LineCurve { get; } = new(new(250, 26), new(318, 26), new(384, 33), new(440, 64), new(498, 70));

    /// <summary>
    /// Along the front of the counter and out behind the lift, so that people who leave never meet those who come in.
    /// </summary>
    public AnchorPath ExitCurve { get; } = new(new(250, 26), new(214, 17), new(120, 15), new(50, 17), new(-14, 20));

    public DispensaryBinController BinController { get; } = new();

    public DispensaryRegisterController Register { get; } = new();

    public DispensaryUpgradeButton UpgradeButton { get; } = new();

    public DispensaryTouchController Touch => field ??= new(this, TouchArea);

    public DispensaryWorkerController Clerk => field ??= new(this);

    public override void RefreshSkin()
    {
        base.RefreshSkin();
        looks.Dress();
        Color outline = LocationSkinManager.CurrentLocationSkin.SignOutlineColor;
        signText.Block.Style = TextStyles.Outlined(24, outline, 4.5f) with { Drop = 1.5f };
    }

    /// <summary>Rings the till and shows the amount, if the player is watching.</summary>
    internal void ShowSale(double cash)
    {
        if (!Art.WasSeen)
            return;
        takings.Show(cash, Vector2.Zero);
        bool isCovered = PopupController is { IsPopupVisible: true };
        Register.Ring(aloud: !isCovered);
        if (!isCovered)
            DooberController.Instance?.DropOneCoin(Register.Owner.ToWorld(new Vector2(0, 30)));
    }

    protected override void OnAttach()
    {
        base.OnAttach();
        PlaceControls(new DispensaryManagerController(), UpgradeButton);
        Owner.Add(LineCurve);
        Owner.Add(ExitCurve);
        Owner.Add(Touch);

        // By the door, since the other end of the counter belongs to the host.
        ManagerWalkArea.Owner.Position = new Vector2(452, 10);
        RestockDooberTarget.Position = new Vector2(140, 256);

        SceneObject room = RoomArtContainer;
        PlaceSkinned("dispensary/room", ShopLayout.Left, 0);
        PlaceSkinned("dispensary/floor", ShopLayout.Left, 0);
        room.PlaceSprite("dispensary/lamp", 374, 404, zoom: 0.8f);
        Sway(room.PlaceSprite("dispensary/plant-hanging", 70, 420, zoom: 0.86f).Owner);
        PlaceSkinned("dispensary/sign", 228, 360);
        room.Place(signText, 247, 360);
        room.Place(new StockBoard(this), 316, 282);
        PlaceSkinned("dispensary/doorway", ShopDoor.X, ShopDoor.Y);
        room.AddChildWith(BinController);
        room.PlaceSprite("dispensary/mat", 334, 28);
        room.AddChildWith(Clerk);
        room.PlaceSprite("dispensary/counter", 132, 32);
        room.AddChildWith(BinController.CounterJar).Owner.Position = new Vector2(76, 94);
        room.Place(Register, 170, 96).Owner.Add(new DispensaryBounceEvent(Touch));
        room.Place(new ShopDoor(this), ShopDoor.HingeX, ShopDoor.Y);
        room.Place(takings, 194, 152).Order = CustomerController.OrderAt(0);
        RefreshSkin();
    }

    private static void Sway(SceneObject hanging) =>
        hanging.TweenRotate(1.6f, 2.4f).From(-1.6f).Eased(Ease.InOutSine).Looped(yoyo: true);
}
