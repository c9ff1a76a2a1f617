namespace Greenstack.Game;

/// <summary>
/// The belt along a table's front edge. The workers toss their buds straight into the basket; a bud that is laid on the belt
/// rides there, and counts when it arrives.
/// </summary>
public sealed class TableConveyor : BaseComponent
{
    private const float BeltX = 92;
    private const float BeltY = 55;
    private const float RidingY = BeltY + 9;
    private const float BudXOffsetFromPlant = -15;

    private readonly PlotComponent plot;
    private readonly SceneObject ConveyorBudRoot = new("Buds");

    public TableConveyor(PlotComponent plot)
    {
        this.plot = plot;
        Animator = new ConveyorAnimator("growroom/table-belt-stripe", lineSpacing: 18, () => (float)plot.Stats.ConveyorSpeed)
        {
            Order = TableLayout.PlantOrder,
            Start = new Vector2(BeltX + 299, BeltY),
            Target = new Vector2(BeltX + 7, BeltY),
            Pause = true,
        };
    }

    public ConveyorAnimator Animator { get; }

    // Created only when needed, since most tables never have a bud on their belt.
    internal Pool<ConveyorBud> TableConveyorBudPool => field ??= new(() => ConveyorBudRoot.AddChildWith(new ConveyorBud(plot)));

    internal Pool<TappedBud> TapBudPool => field ??= new(() => Owner.AddChildWith(new TappedBud(plot)));

    public void BudTrimmedFromPlant(PlantComponent plant, double budValue) => Launch(plant, budValue, scale: 1);

    public void BudTappedFromPlant(PlantComponent plant, double budValue)
    {
        Launch(plant, Math.Max(1, budValue), TableLayout.TappedBudScale);
        GameEvents.Trigger_TapBudCreated(plot);
    }

    /// <summary>What is on the belt is lost.</summary>
    public void RemoveConveyorBuds() => ConveyorBudRoot.DestroyChildrenImmediate();

    protected override void OnAttach()
    {
        Owner.PlaceSprite("growroom/table-belt", BeltX, BeltY, TableLayout.PlantOrder);
        Owner.AddChildWith(Animator);
        Owner.AddChild(ConveyorBudRoot);
    }

    private void Launch(PlantComponent plant, double value, float scale)
    {
        bool isSuper = plot.Group.ActiveManager?.Setting?.HasBoostType(BoosterTypes.SuperBuds) ?? false;
        var look = new BudLook(plant.Bud, Jitter.Range(0, 360), isSuper ? scale * TableLayout.SuperBudScale : scale);
        var onBelt = new Vector2(plant.Owner.X + BudXOffsetFromPlant, RidingY);
        TapBudPool.Take().PlayBudTrimmedAnimation(look, plant.Owner.Position + new Vector2(0, 40), onBelt);
        TableConveyorBudPool.Take().Launch(look, value, onBelt, new Vector2(TableLayout.Basket.X + 14, RidingY));
    }
}
