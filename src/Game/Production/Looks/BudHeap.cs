namespace Greenstack.Game;

/// <summary>
/// Loose buds in a jar, a bin or the hopper. They swell and shrink as the fill changes or another strain takes their place.
/// The fill is asked for while drawing, so a heap out of sight costs nothing.
/// </summary>
public sealed class BudHeap : Renderer
{
    private const float GrowingSeconds = 0.22f;

    private readonly Bud[] buds;
    private readonly Func<float> fill;
    private double lastDrawn = double.NegativeInfinity;

    /// <param name="places">In the order of filling; the first is drawn in front.</param>
    /// <param name="fill">From 0 to 1; anything above 0 shows a bud.</param>
    public BudHeap(Vector2[] places, float zoom, Func<float> fill)
    {
        this.fill = fill;
        buds = Array.ConvertAll(places, place => new Bud(Affine.At(place, Jitter.Range(-14, 14) - (place.X / 3), zoom)));
    }

    public void SetBud(int index, Sprite? sprite) => buds[index].Wanted = sprite;

    public void SetAll(Sprite? sprite)
    {
        foreach (Bud bud in buds)
            bud.Wanted = sprite;
    }

    public override void Draw(DrawList list)
    {
        float step = (float)Math.Min(2, (FrameTime.Now - lastDrawn) / GrowingSeconds);
        lastDrawn = FrameTime.Now;
        float filled = fill() * buds.Length;
        for (int i = buds.Length - 1; i >= 0; i--)
        {
            Bud bud = buds[i];
            bud.Grow(i < filled, step);
            if (bud is not { Shown: { } sprite, Size: > 0 })
                continue;
            Affine place = bud.Place.Apply(Affine.At(default, zoom: Ease.OutBack.At(bud.Size)));
            list.Add(sprite, Owner.LocalToWorld.Apply(place), Color.White);
        }
    }

    private sealed class Bud(Affine place)
    {
        public Affine Place => place;

        public Sprite? Wanted { get; set; }

        public Sprite? Shown { get; private set; }

        public float Size { get; private set; }

        public void Grow(bool isThere, float step)
        {
            Size += isThere && Shown == Wanted ? step : -step;
            if (Size <= 0)
            {
                Shown = Wanted;
                Size = isThere ? -Size : 0;
            }

            Size = Math.Min(Size, 1);
        }
    }
}
