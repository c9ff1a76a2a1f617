/*
 * Plays one drop each time its owner is switched on. OnEnable resets the drop and starts a
 * sequence of fall, splash and wait. The end of that sequence switches the owner off and returns
 * this component to the pool for reuse.
 */
namespace Greenstack.Game;

/// <summary>
/// A drop that falls to its object's place and splashes whenever the object is switched on. It is purely visual.
/// </summary>
/// <param name="poolManager">Gets it back when it has finished.</param>
public sealed class WaterDropAnimation(Pool<WaterDropAnimation> poolManager) : Component
{
    private const float FallHeight = 44;
    private const float FallSeconds = 0.4f;

    private static readonly ParticleStyle Splash = new()
    {
        Sprites = ["growroom/water-drop"],
        Burst = 6,
        Lifetime = (0.3f, 0.45f),
        Speed = (60, 110),
        Direction = (30, 150),
        Zoom = (0.35f, 0.55f),
        Gravity = 420,
    };

    private readonly SpriteRenderer drop =
        new(SpriteCatalog.Current.Get("growroom/water-drop")) { Order = TableLayout.EffectOrder };

    private readonly ParticleEmitter SplashParticle = new(Splash) { Order = TableLayout.EffectOrder };
    private Tween animation;

    protected override void OnAttach()
    {
        // The drop gets a child object, so the fall moves it alone and the splash stays at the
        // owner's place.
        Owner.AddChildWith(drop);
        Owner.Add(SplashParticle);
    }

    protected override void OnEnable()
    {
        drop.Enabled = true;
        drop.Owner.Y = FallHeight;
        // The interval keeps the owner active until the splash has had its time.
        animation = Tweens.Sequence(this)
            .Append(drop.Owner.TweenY(0, FallSeconds).Eased(Ease.InQuad))
            .AppendCallback(Land)
            .AppendInterval(SplashParticle.Duration)
            .OnComplete(OnAnimationFinished);
    }

    protected override void OnDisable() => animation.Kill();

    private void Land()
    {
        drop.Enabled = false;
        SplashParticle.Play();
    }

    private void OnAnimationFinished()
    {
        // Switched off before pooling, so that setting Active on the next use is a real change and
        // runs OnEnable again.
        Owner.Active = false;
        poolManager.Put(this);
    }
}
