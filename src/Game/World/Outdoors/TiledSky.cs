namespace Greenstack.Game;

/// <summary>Covers the sky with a picture that repeats: stars, or rain and snow, which fall.</summary>
public sealed class TiledSky(string spriteName) : Renderer
{
    private static readonly Rect Area = new(ShopLayout.Left, 0, ShopLayout.Width, OutdoorSceneController.SkyHeight);

    private readonly Sprite tile = SpriteCatalog.Current.Get(spriteName);

    /// <summary>Units per second.</summary>
    public Vector2 Velocity { get; init; }

    /// <summary>How far it swings to either side.</summary>
    public float Sway { get; init; }

    public float Alpha { get; set; } = 1;

    public override void Draw(DrawList list)
    {
        if (Alpha <= 0)
            return;
        Vector2 size = tile.Bounds.Size;
        double now = FrameTime.Now;
        float left = Area.Left + Wrap((Velocity.X * now) + (Sway * Math.Sin(now * 1.2)), size.X);
        float bottom = Area.Bottom + Wrap(Velocity.Y * now, size.Y);
        for (float y = bottom; y < Area.Top; y += size.Y)
        {
            for (float x = left; x < Area.Right; x += size.X)
                list.Add(tile, Owner.LocalToWorld, new Rect(x, y, size.X, size.Y), new Color(Color.White, Alpha));
        }
    }

    /// <summary>The equivalent place in the pattern, at most one tile before the edge.</summary>
    private static float Wrap(double way, float period) => (float)(way - (Math.Ceiling(way / period) * period));
}
