/*
 * Builds a world of icons and labels from a fixed seed, then hands it to SpriteRace with an open
 * window's device.
 */
namespace Greenstack.Bench;

/// <summary>A whole frame of a scene of 1,500 sprites and 100 labels, compared with the plain sprite loop.</summary>
internal sealed class CrowdedScene : IBenchmark
{
    private const int SpriteCount = 1500;
    private const int LabelCount = 100;

    public IEnumerable<Figure> Measure()
    {
        using var window = EmptyWindow.Open();
        using var world = new World();
        Populate(world);
        // The figures are collected here, while the window and the world still exist; a lazy
        // result would be enumerated after both were disposed.
        return [.. SpriteRace.Run(window.GraphicsDevice, world, leastQuads: SpriteCount + LabelCount)];
    }

    private static void Populate(World world)
    {
        SpriteCatalog catalog = SpriteCatalog.Current;
        catalog.EnablePixels();

        // Close-ups are large and loaded one by one, so no crowd would consist of them.
        Sprite[] icons =
        [
            .. catalog.Names
                .Where(name => name.Split('/')[0] == "icons" && !name.EndsWith("-close-up", StringComparison.Ordinal))
                .Select(catalog.Get),
        ];
        // The seed repeats the scene only while the calls to it keep their number and order.
        var random = new Random(1);
        Vector2 Anywhere() => new(random.Next(20, 520), random.Next(20, 940));

        world.Root.AddChildWith(new Camera()).Owner.Position = Screen.Bounds.Center;
        for (int i = 0; i < SpriteCount; i++)
        {
            // The icons take turns, and an empty array would fail here with a division by zero.
            var look = new SpriteRenderer(icons[i % icons.Length]) { Order = random.Next(10) };
            world.Root.AddChild(new SceneObject { Position = Anywhere(), Zoom = 0.5f, Components = [look] });
        }

        Canvas canvas = world.Root.AddChild(new Canvas());
        var style = new TextStyle { Outline = 3 };
        for (int i = 0; i < LabelCount; i++)
        {
            (string text, Vector2 place) = ($"{random.Next(1000, 99999) / 100.0:0.00} K", Anywhere());
            // Each pass has its own text variable, so every label keeps its own number, from 10.00
            // to 999.98.
            canvas.AddChild(new Label(() => text, style).CenterAt(place.X, place.Y));
        }
    }
}
