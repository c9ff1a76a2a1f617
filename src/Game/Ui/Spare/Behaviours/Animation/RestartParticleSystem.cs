namespace Greenstack.Game;

/// <summary>Plays its object's particles from their beginning whenever it is shown.</summary>
public sealed class RestartParticleSystem : Component
{
    private ParticleEmitter? Emitter => Owner.Find<ParticleEmitter>();

    // Otherwise the emitter would throw its burst twice.
    protected override void OnWake() => Emitter?.PlaysOnEnable = false;

    protected override void OnEnable()
    {
        Emitter?.Clear();
        Emitter?.Play();
    }

    protected override void OnDisable() => Emitter?.Clear();
}
