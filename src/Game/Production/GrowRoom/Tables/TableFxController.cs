namespace Greenstack.Game;

/// <summary>
/// The light over a table: gold while a manager raises its profit, blue while one speeds it up, and sparks for a new level.
/// </summary>
public sealed class TableFxController : Component
{
    private const float GlowSeconds = 0.4f;
    private const float GlowAlpha = 0.75f;

    private static readonly Vector2 Bed = new(TableLayout.PlantSpacing * TableLayout.PlantCount, 24);

    private static readonly ParticleStyle Sparks = new()
    {
        Sprites = ["hud/fx-spark"],
        Burst = 10,
        Area = Bed,
        Lifetime = (0.4f, 0.7f),
        Speed = (50, 120),
        Direction = (60, 120),
        Zoom = (0.5f, 1),
        Spin = (-120, 120),
        Drag = 2,
    };

    private static readonly ParticleStyle Riches = Sparks with
    {
        Sprites = ["hud/fx-spark", "hud/fx-spark", "ui/spark-small"],
        Burst = 0,
        Rate = 9,
        Lifetime = (0.8f, 1.2f),
    };

    private static readonly ParticleStyle Haste = Riches with
    {
        Sprites = ["icons/bolt-pale"],
        Zoom = (0.22f, 0.36f),
        Spin = default,
    };

    private readonly SpriteRenderer glow =
        new(SpriteCatalog.Current.Get("ui/glow")) { Order = TableLayout.GlowOrder, Size = new Vector2(440, 150), Alpha = 0 };

    private readonly ParticleEmitter sparks = new(Sparks) { Order = TableLayout.EffectOrder };
    private readonly ParticleEmitter stream = new(Riches) { Order = TableLayout.EffectOrder };

    /// <summary>The boost that is being shown, or <see cref="BoosterTypes.None"/>.</summary>
    public BoosterTypes Shown { get; private set; } = BoosterTypes.None;

    private Pool<WaterDropAnimation> WaterDrops => field ??= new(() => Owner.AddChildWith(new WaterDropAnimation(WaterDrops)));

    /// <summary>
    /// Shows this kind of boost instead of the previous one. Only profit and duration have a look of their own.
    /// </summary>
    public void RunTableBoostFx(BoosterTypes type)
    {
        if (type == Shown)
            return;
        StopTableBoostFx();
        if (type is not (BoosterTypes.Profit or BoosterTypes.Duration))
            return;

        Shown = type;
        (stream.Style, Color light) = type == BoosterTypes.Profit ? (Riches, Palette.Gold) : (Haste, Palette.Blue);
        stream.Play();
        glow.KillTweens();
        glow.Color = new Color(light, glow.Alpha);
        glow.TweenFade(GlowAlpha, GlowSeconds);
    }

    public void StopTableBoostFx()
    {
        if (Shown == BoosterTypes.None)
            return;
        Shown = BoosterTypes.None;
        stream.Stop();
        glow.KillTweens();
        glow.TweenFade(0, GlowSeconds);
    }

    public void Sparkle() => sparks.Play();

    /// <summary>Lets a drop fall from the lamps onto a plant.</summary>
    public void Water(PlantComponent plant)
    {
        SceneObject drop = WaterDrops.Take().Owner;
        drop.X = plant.Owner.X - Owner.X;
        drop.Active = true;
    }

    protected override void OnAttach()
    {
        Vector2 middle = (TableLayout.Plant(0) + TableLayout.Plant(TableLayout.PlantCount - 1)) / 2;
        Owner.Position = middle + new Vector2(0, 26);
        Owner.Add(glow);
        Owner.Add(stream);
        Owner.Add(sparks);
    }
}
