/*
 * Flies a bud's picture from its plant to the belt, then hands itself back to the belt's pool; the
 * value travels separately, in the ConveyorBud launched alongside.
 */
namespace Greenstack.Game;

/// <summary>A bud's hop from its plant down to the table's belt. It is purely visual.</summary>
internal sealed class TappedBud(PlotComponent plot) : Component
{
    public const float FlightSeconds = 0.5f;

    private readonly SpriteRenderer BudImage = new() { Order = TableLayout.EffectOrder };

    public void PlayBudTrimmedAnimation(BudLook look, Vector2 from, Vector2 to)
    {
        look.ApplyTo(BudImage);
        Owner.Position = from;
        Owner.Active = true;
        Owner.TweenX(to.X, FlightSeconds).Eased(Ease.Linear);
        // InBack starts by moving away from the target, which makes the hop.
        Owner.TweenY(to.Y, FlightSeconds).Eased(Ease.InBack).OnComplete(DestroyBud);
    }

    protected override void OnAttach() => Owner.Add(BudImage);

    private void DestroyBud()
    {
        Owner.Active = false;
        plot.Belt.TapBudPool.Put(this);
    }
}
