namespace Greenstack.Game;

/// <summary>The belt that runs down the post beside all grow rooms, from the roof to a chute over the hopper.</summary>
public sealed class GrowRoomTopConveyor : TouchableObject
{
    public const float X = 33;

    /// <summary>In front of the rooms, since it is fixed to their post.</summary>
    public const int Order = 1;

    /// <summary>The distance from the roof down to the axle of its upper end.</summary>
    public const float CapDepth = 30;

    private const float FootY = ShopLayout.GrowRoomY - 12;
    private const float Slimness = 0.66f;

    /// <summary>The distance from the belt's running line to the middle of its picture.</summary>
    private const float BeltShift = 5.5f * Slimness;

    private readonly SpriteRenderer TopConveyorBase = new(SpriteCatalog.Current.Get("growroom/top-conveyor"));
    private readonly SceneObject BudRoot = new("Buds");
    private readonly Pool<TopConveyorBud> TopConveyorBudPool;
    private BoxCollider? touchArea;

    /// <param name="speed">In units per second.</param>
    public GrowRoomTopConveyor(Func<float> speed)
    {
        ConveyorAnimator = new ConveyorAnimator("growroom/top-conveyor-stripe", lineSpacing: 16, speed)
        {
            StripeRotation = 90,
            StripeZoom = 0.8f,
            Target = new Vector2(-BeltShift, 0),
        };
        TopConveyorBudPool = new Pool<TopConveyorBud>(() => BudRoot.AddChildWith(new TopConveyorBud(this)));
    }

    public ConveyorAnimator ConveyorAnimator { get; }

    public void Resize(float roofY)
    {
        float length = Math.Max(0, roofY - CapDepth - FootY);
        TopConveyorBase.Size = new Vector2(length, (TopConveyorBase.Sprite?.Bounds.Height ?? 0) * Slimness);
        ConveyorAnimator.Start = ConveyorAnimator.Target with { Y = length };
        touchArea?.Offset = new Vector2(0, length / 2);
        touchArea?.Size = new Vector2(12, length);
    }

    /// <summary>Lays a bud on the belt at a height of the world. It rides down into the hopper.</summary>
    public TopConveyorBud AddBud(StrainSetting strain, double value, float y)
    {
        TopConveyorBud bud = TopConveyorBudPool.Take();
        bud.Launch(strain, value, from: new Vector2(X, y), to: Owner.WorldPosition);
        return bud;
    }

    /// <summary>Puts every bud that is on its way into the hopper at once.</summary>
    public void RemoveBuds() => BudRoot.FindAllBelow<TopConveyorBud>().ForEach(bud => bud.Remove());

    internal void Restore(TopConveyorBud bud) => TopConveyorBudPool.Put(bud);

    protected override void OnAttach()
    {
        Owner.Position = new Vector2(X, FootY);
        Owner.Add(new SortingGroup { Order = Order });
        Owner.Place(TopConveyorBase, -BeltShift, 0).Owner.Rotation = 90;
        Owner.AddChildWith(ConveyorAnimator);
        Owner.AddChild(BudRoot);
        Owner.PlacePlainSprite("growroom/conveyor-chute", 0, 0);
        touchArea = AddTouchArea(default);
    }
}
