using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Greenstack.Bench;

/// <summary>
/// A whole frame of a scene of 1,500 sprites and 100 labels, beside a bare <see cref="SpriteBatch"/> loop that draws
/// the same quads from the same pages out of a finished array.
/// </summary>
internal sealed class CrowdedScene : IBenchmark
{
    private const int SpriteCount = 1500;
    private const int LabelCount = 100;
    private const double Frame = 1.0 / 60;

    public IEnumerable<Figure> Measure()
    {
        using var window = EmptyWindow.Open();
        GraphicsDevice device = window.GraphicsDevice;
        using var world = new World();
        using var renderer = new QuadRenderer(device);
        using var batch = new SpriteBatch(device);
        using var speck = new RenderTarget2D(device, 9, 16);

        var picture = new DrawList();
        Populate(world);
        world.Step(Frame, picture);
        Stamp[] stamps = [.. Copy(picture, renderer)];
        if (stamps.Length < SpriteCount + LabelCount)
            throw new InvalidOperationException($"Only {stamps.Length} quads are in sight.");

        void Ours()
        {
            world.Step(Frame, picture);
            device.Clear(Color.Indigo);
            renderer.Draw(picture, device.Viewport.Bounds);
        }

        void Plain()
        {
            device.Clear(Color.Indigo);
            batch.Begin(transformMatrix: Matrix.CreateScale(device.Viewport.Width / Screen.Width));
            foreach ((Texture2D texture, Vector2 position, Rectangle source, Vector2 scale, Color color) in stamps)
                batch.Draw(texture, position, source, color, 0, Vector2.Zero, scale, SpriteEffects.None, 0);
            batch.End();
        }

        yield return Compare($"frame time, {stamps.Length} quads in {picture.Batches.Length} calls", Shown(Ours), Shown(Plain));
        yield return new Figure("allocated in 600 quiet frames", Timing.BytesAllocated(600, Shown(Ours)), "bytes", 0);

        // Where the processor fills the pixels, that hides everything else; a graphics card does it on the side.
        device.SetRenderTarget(speck);
        yield return Compare("frame time with next to no pixels to fill", Finished(Ours), Finished(Plain));

        Action Shown(Action draw) => draw + device.Present;

        Action Finished(Action draw)
        {
            var pixels = new Color[speck.Width * speck.Height];
            return draw + (() => speck.GetData(pixels));
        }
    }

    private static Figure Compare(string name, Action ours, Action plain)
    {
        (double ourTime, double plainTime) = Timing.Race(300, ours, plain);
        return new Figure(name, ourTime / plainTime, "times", 1.25, $"{ourTime:0.00} ms against {plainTime:0.00} ms");
    }

    private static void Populate(World world)
    {
        SpriteCatalog catalog = SpriteCatalog.Current;
        catalog.EnablePixels();
        Sprite[] icons = [.. catalog.Names.Where(name => name.Split('/')[0] == "icons").Select(catalog.Get)];
        var random = new Random(1);
        Vector2 Anywhere() => new(random.Next(20, 520), random.Next(20, 940));

        world.Root.AddChildWith(new Camera()).Owner.Position = Screen.Bounds.Center;
        for (int i = 0; i < SpriteCount; i++)
        {
            var look = new SpriteRenderer(icons[i % icons.Length]) { Order = random.Next(10) };
            world.Root.AddChild(new SceneObject { Position = Anywhere(), Zoom = 0.5f, Components = [look] });
        }

        Canvas canvas = world.Root.AddChild(new Canvas());
        var style = new TextStyle { Outline = 3 };
        for (int i = 0; i < LabelCount; i++)
        {
            (string text, Vector2 place) = ($"{random.Next(1000, 99999) / 100.0:0.00} K", Anywhere());
            canvas.AddChild(new Label(() => text, style).CenterAt(place.X, place.Y));
        }
    }

    private static IEnumerable<Stamp> Copy(DrawList picture, QuadRenderer renderer) =>
        from batch in picture.Batches.ToArray()
        let texture = renderer.TextureOf(batch.Page)
        from quad in picture.Quads.Slice(batch.First, batch.Count).ToArray()
        select Stamp.Of(quad, texture);

    private readonly record struct Stamp(Texture2D Texture, Vector2 Position, Rectangle Source, Vector2 Scale, Color Color)
    {
        public static Stamp Of(Quad quad, Texture2D texture)
        {
            Rect place = quad.Place.Apply(new Rect(0, 0, 1, 1));
            Vector2 pageSize = texture.Bounds.Size.ToVector2();
            Vector2 corner = Vector2.Round(Vector2.Min(quad.UvMin, quad.UvMax) * pageSize);
            Vector2 size = Vector2.Round(Vector2.Max(quad.UvMin, quad.UvMax) * pageSize) - corner;
            var source = new Rectangle(corner.ToPoint(), size.ToPoint());
            return new Stamp(texture, new Vector2(place.Left, Screen.Height - place.Top), source, place.Size / size, quad.Color);
        }
    }
}
