namespace Greenstack.Game;

/// <summary>
/// One plant on a table. All its motion is worked out from the clock when it is drawn, so a plant out of sight costs nothing.
/// </summary>
public sealed class PlantComponent(StrainArt art, int index) : Renderer
{
    private const float DropSeconds = 0.55f;
    private const float RemovalSeconds = 0.16f;

    /// <summary>
    /// By the seconds since the harvest: the plant sinks into a pile of buds, which flies off, and grows again.
    /// </summary>
    private static readonly Curve Regrowth = new((0, 1), (0.1f, 0, Ease.InQuad), (0.3f, 0), (0.85f, 1, Ease.OutBack));

    private static readonly Curve PileZoom = new((0, 0.4f), (0.12f, 1, Ease.OutBack), (0.24f, 1), (0.5f, 0, Ease.InQuad));

    /// <summary>By the share of the drop that is over.</summary>
    private static readonly Curve DropHeight = new((0, 48), (1, 0, Ease.OutBounce));

    private static readonly Curve DropAlpha = new((0, 0), (0.2f, 1));

    private readonly float swayPhase = Jitter.Range(0, MathF.Tau);
    private Glide dance = new(0.3f);
    private Jolt shake = new(0.3f, swings: 1.5f);
    private double dropTime = double.NegativeInfinity;
    private double harvestTime = double.NegativeInfinity;

    /// <summary>Its place on the table, from the left.</summary>
    public int Index => index;

    public StrainSetting StrainSetting => art.Strain;

    public Sprite Bud => art.Bud;

    /// <summary>Makes it sway wide and fast instead of just stirring in the air.</summary>
    public bool IsDancing { get; set; }

    public void Shake(bool ignoreIfTweening = false)
    {
        if (!ignoreIfTweening || !shake.IsRunning)
            shake.Start();
    }

    public void DropIn(float delay) => dropTime = FrameTime.Now + delay;

    /// <summary>Cuts it down, after which it grows again. A plant that is still growing back only shakes.</summary>
    public void Harvest()
    {
        if (FrameTime.Now - harvestTime > 0.7)
            harvestTime = FrameTime.Now;
        else
            Shake();
    }

    /// <summary>Makes it shrink away for good.</summary>
    public void Remove() => Owner.TweenZoom(0, RemovalSeconds).Eased(Ease.InBack).OnComplete(Owner.Destroy);

    public override void Draw(DrawList list)
    {
        double now = FrameTime.Now;
        float dropped = (float)Math.Min(1, (now - dropTime) / DropSeconds);
        float sinceHarvest = (float)Math.Min(1, now - harvestTime);
        Affine pot = Owner.LocalToWorld.Apply(Affine.At(new Vector2(0, DropHeight.Evaluate(dropped)))).Apply(shake.Squash(0.16f));

        if (Regrowth.Evaluate(sinceHarvest) is > 0 and float size)
        {
            // A shear bends the plant but keeps the foot of the pot in place.
            var grown = new Affine(new Vector2(size, 0), new Vector2(Lean(now) * size, size), Vector2.Zero);
            list.Add(art.Plant, pot.Apply(grown), new Color(Color.White, DropAlpha.Evaluate(dropped)));
        }

        if (PileZoom.Evaluate(sinceHarvest) is > 0 and float pile)
            list.Add(art.Pile, pot.Apply(Affine.At(Vector2.Zero, zoom: pile)), Color.White);
    }

    protected override void OnAttach() => Order = TableLayout.PlantOrder;

    private float Lean(double now) => float.Lerp(
        0.035f * (float)Math.Sin((1.7 * now) + swayPhase),
        0.2f * (float)Math.Sin((7 * now) + (swayPhase / 4)),
        dance.Toward(IsDancing ? 1 : 0));
}
