namespace Greenstack.Engine;

/// <summary>
/// Bursts and streams of small sprites, in its object's space. A particle's place is worked out from its age, so an emitter
/// that isn't drawn costs nothing.
/// </summary>
public sealed class ParticleEmitter(ParticleStyle style) : Renderer
{
    private Particle[] particles = new Particle[Math.Max(8, style.Burst)];
    private int count;
    private double startTime = double.NegativeInfinity;
    private double streamEnd = double.NegativeInfinity;
    private double nextBirth;

    public ParticleStyle Style { get; set; } = style;

    /// <summary>Multiplies the style's colours, for particles still to come.</summary>
    public Color Tint { get; set; } = Color.White;

    public bool PlaysOnEnable { get; set; }

    /// <summary>Seconds from <see cref="Play"/> until the last particle is gone; infinite for an endless stream.</summary>
    public float Duration => StreamSeconds + Style.Lifetime.Max;

    public bool IsPlaying => FrameTime.Now < Math.Max(startTime, streamEnd) + Style.Lifetime.Max;

    private float StreamSeconds => Style.Rate > 0 ? Style.StreamSeconds : 0;

    /// <summary>Throws the burst and opens the stream. Particles from before fly on.</summary>
    public void Play()
    {
        CatchUp();
        startTime = nextBirth = FrameTime.Now;
        streamEnd = startTime + StreamSeconds;
        for (int i = 0; i < Style.Burst; i++)
            Emit(startTime);
    }

    /// <summary>Closes the stream; what is in the air flies on.</summary>
    public void Stop() => streamEnd = Math.Min(streamEnd, FrameTime.Now);

    /// <summary>Closes the stream and removes what is in the air.</summary>
    public void Clear()
    {
        count = 0;
        startTime = streamEnd = double.NegativeInfinity;
    }

    public override void Draw(DrawList list)
    {
        CatchUp();
        double now = FrameTime.Now;
        foreach (ref readonly Particle particle in particles.AsSpan(0, count))
        {
            float age = (float)(now - particle.Birth);
            float share = age / particle.Lifetime;
            float zoom = particle.Zoom * Style.ZoomOverLife.Evaluate(share);
            var place = Affine.At(PositionOf(particle, age), particle.Rotation + (particle.Spin * age), zoom);
            var color = new Color(particle.Color, (int)(particle.Color.A * Style.AlphaOverLife.Evaluate(share)));
            list.Add(particle.Sprite, Owner.LocalToWorld.Apply(place), color);
        }
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (PlaysOnEnable)
            Play();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Clear();
    }

    private Vector2 PositionOf(in Particle particle, float age)
    {
        float drag = Style.Drag;
        float coasted = drag > 0 ? (1 - MathF.Exp(-drag * age)) / drag : age;
        float fallen = Style.Gravity * (drag > 0 ? (age - coasted) / drag : age * age / 2);
        float swayed =
            Style.Sway == 0 ? 0 : Style.Sway * (MathF.Sin(particle.SwayPhase + (3 * age)) - MathF.Sin(particle.SwayPhase));
        return particle.Origin + (particle.Velocity * coasted) + new Vector2(swayed, -fallen);
    }

    /// <summary>
    /// Drops the particles that have died, and adds those that the stream has thrown since the last call and that still live.
    /// </summary>
    private void CatchUp()
    {
        double now = FrameTime.Now;
        if (Style.Rate > 0)
        {
            nextBirth = Math.Max(nextBirth, now - Style.Lifetime.Max);
            for (; nextBirth <= now && nextBirth < streamEnd; nextBirth += 1.0 / Style.Rate)
                Emit(nextBirth);
        }

        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            if (now - particles[i].Birth < particles[i].Lifetime)
                particles[kept++] = particles[i];
        }

        count = kept;
    }

    private void Emit(double birth)
    {
        if (count == particles.Length)
            Array.Resize(ref particles, count * 2);
        (float sin, float cos) = MathF.SinCos(MathHelper.ToRadians(Jitter.Range(Style.Direction)));
        particles[count++] = new Particle
        {
            Sprite = SpriteCatalog.Current.Get(Style.Sprites[Jitter.Index(Style.Sprites.Count)]),
            Color = new Color(Style.Colors[Jitter.Index(Style.Colors.Count)].ToVector4() * Tint.ToVector4()),
            Birth = birth,
            Lifetime = Jitter.Range(Style.Lifetime),
            Origin = Style.Area * new Vector2(Jitter.Range(-0.5f, 0.5f), Jitter.Range(-0.5f, 0.5f)),
            Velocity = new Vector2(cos, sin) * Jitter.Range(Style.Speed),
            Zoom = Jitter.Range(Style.Zoom),
            Rotation = Jitter.Range(Style.Rotation),
            Spin = Jitter.Range(Style.Spin),
            SwayPhase = Jitter.Range(0, MathF.Tau),
        };
    }

    private struct Particle
    {
        public Sprite Sprite;
        public Color Color;
        public double Birth;
        public float Lifetime;
        public Vector2 Origin;
        public Vector2 Velocity;
        public float Zoom;
        public float Rotation;
        public float Spin;
        public float SwayPhase;
    }
}
