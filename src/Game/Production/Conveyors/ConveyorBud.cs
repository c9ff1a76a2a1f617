namespace Greenstack.Game;

/// <summary>A bud on a table's belt. Its worth joins the stock when it reaches the basket.</summary>
internal sealed class ConveyorBud(PlotComponent plot) : Component
{
    private readonly SpriteRenderer BudImage = new() { Order = TableLayout.NearArmOrder };
    private double ProductionValue;
    private Vector2 targetPos;

    /// <summary>It appears when its flight from the plant has ended.</summary>
    public void Launch(BudLook look, double value, Vector2 from, Vector2 to)
    {
        look.ApplyTo(BudImage);
        ProductionValue = value;
        targetPos = to;
        Owner.Position = from;
        Owner.Active = false;
        CallLater(TappedBud.FlightSeconds, () => Owner.Active = true);
    }

    protected override void OnAttach()
    {
        Owner.AddChildWith(BudImage);
        Owner.Place(new AmountTag(() => ProductionValue) { Order = TableLayout.EffectOrder }, 0, 20);
    }

    protected override void OnUpdate()
    {
        Owner.Position = Owner.Position.MovedTowards(targetPos, plot.Conveyor.Speed * FrameTime.SmoothDelta);
        if (Owner.Position != targetPos)
            return;

        plot.PlotState.AddProduction(ProductionValue);
        plot.TableFillBasket.Catch();
        Owner.Active = false;
        plot.Belt.TableConveyorBudPool.Put(this);
    }
}
