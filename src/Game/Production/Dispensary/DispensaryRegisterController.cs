/*
 * Shows the till and answers each sale with a bounce, glitter and sometimes a sound. The sprite is
 * chosen again in every late update, so starting or ending a boost needs no notice. Ring is
 * independent of that, and keeps only the time of the last sound.
 */
namespace Greenstack.Game;

/// <summary>The till. It is golden while a bought boost multiplies the takings.</summary>
public sealed class DispensaryRegisterController : BaseComponent
{
    /// <summary>Players hear it all day, so when the shop is busy not every sale rings.</summary>
    private const float LeastSecondsBetweenRings = 3.5f;

    private static readonly ParticleStyle Glitter = new()
    {
        Sprites = ["ui/spark-small"],
        Colors = [Palette.Gold, Palette.Paper],
        Burst = 4,
        Lifetime = (0.35f, 0.55f),
        Speed = (50, 90),
        Direction = (20, 160),
        Zoom = (0.5f, 0.9f),
        Drag = 2,
    };

    private readonly Sprite NormalRegisterSprite = SpriteCatalog.Current.Get("dispensary/register");
    private readonly Sprite GoldRegisterSprite = SpriteCatalog.Current.Get("dispensary/register-gold");
    private readonly SpriteRenderer RegisterSprite = new();
    private readonly ParticleEmitter glitter = new(Glitter);
    private double lastRing = double.NegativeInfinity;

    /// <summary>
    /// At an event location only the event's own boost counts, and the permanent purchase is
    /// ignored, as in DispensarySale.PresenceMultiplier.
    /// </summary>
    private static bool IsGolden => EventManager.IsCurrentLocationEvent
        ? EventManager.ActivePlayerEvent is { ProfitBoostMultiplier: > 1 }
        : GameState.HasPurchasedPermanentProfitMult;

    public void Refresh() => RegisterSprite.Sprite = IsGolden ? GoldRegisterSprite : NormalRegisterSprite;

    public void Ring(bool aloud)
    {
        DispensaryBounceEvent.Bounce(RegisterSprite.Owner);
        glitter.Play();
        // Only a ring that is heard moves lastRing, so skipped sales don't prolong the silence:
        // loud sales at 0, 2 and 4 s ring at 0 and 4.
        if (!aloud || FrameTime.Now - lastRing < LeastSecondsBetweenRings)
            return;
        lastRing = FrameTime.Now;
        SoundManager.Play("Cash-Collect-Short");
    }

    protected override void OnAttach()
    {
        Owner.AddChildWith(RegisterSprite);
        Owner.Place(glitter, 0, 40);
    }

    protected override void OnLateUpdate() => Refresh();
}
