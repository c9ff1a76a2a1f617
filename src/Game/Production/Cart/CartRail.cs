namespace Greenstack.Game;

/// <summary>The lift's rail, from its station in the dispensary up to its wheel on the roof.</summary>
public sealed class CartRail : Renderer
{
    /// <summary>In front of the rooms, since it is fixed to their walls.</summary>
    public const int RailOrder = 50;

    private const float FootY = ShopLayout.DispensaryY + 12;
    private const float WheelBelowRoof = 20;

    public float RoofY { get; set; } = ShopLayout.GrowRoomY;

    public override void Draw(DrawList list)
    {
        LocationSkin skin = LocationSkinManager.Instance.CurrentLocationSkin;
        Sprite piece = skin.findSprite("growroom/rail");
        float top = RoofY - WheelBelowRoof;
        float length = piece.Bounds.Height;
        Rect view = list.View.Apply(Owner.LocalToWorld).Inverse().Apply(list.Clip);
        float first = FootY + (length * Math.Max(0, MathF.Floor((view.Bottom - FootY) / length)));
        for (float y = first; y < Math.Min(top, view.Top); y += length)
            list.Add(piece, At(y), piece.Bounds, Color.White, crop: piece.Bounds with { Height = Math.Min(length, top - y + 4) });
        list.Add(skin.findSprite("growroom/rail-base"), At(FootY), Color.White);
        list.Add(skin.findSprite("growroom/rail-end"), At(top), Color.White);
    }

    protected override void OnAttach() => Order = RailOrder;

    private Affine At(float y) => Owner.LocalToWorld.Apply(Affine.At(new Vector2(ShopLayout.Left, y)));
}
