namespace Greenstack.Game;

/// <summary>Makes its object bounce at every tap on the dispensary.</summary>
public sealed class DispensaryBounceEvent(DispensaryTouchController touch) : BaseComponent
{
    public static void Bounce(SceneObject target) => target.PunchScale(new Vector2(0.08f, -0.12f), 0.25f);

    protected override void OnStart() => Listen(touch.OnTap, () => Bounce(Owner));
}
