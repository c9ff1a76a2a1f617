/*
 * Steps a world until its art has arrived, copies the finished picture into an array of stamps,
 * and then times two ways of drawing the same quads: the world's step and draw through
 * QuadRenderer, and a SpriteBatch loop over the stamps. Run is an iterator, so the measuring
 * happens while the caller enumerates, and the device and world must stay alive until then. The
 * first race goes to the screen, the second to a target of 9 by 16 pixels.
 */
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Greenstack.Bench;

/// <summary>
/// Compares a world's whole frame with a bare <see cref="SpriteBatch"/> loop that draws the same quads from the same
/// pages out of a finished array.
/// </summary>
internal static class SpriteRace
{
    private const double Frame = 1.0 / 60;

    /// <param name="leastQuads">If fewer are in sight, it isn't the intended scene.</param>
    public static IEnumerable<Figure> Run(GraphicsDevice device, World world, int leastQuads)
    {
        using var renderer = new QuadRenderer(device);
        using var batch = new SpriteBatch(device);
        using var speck = new RenderTarget2D(device, 9, 16);

        var picture = new DrawList();
        // Only a step fills the picture, so the loop body runs before the first check. It ends
        // once nothing is loading and the last picture had no late sprites; otherwise the stamps
        // would lack quads.
        do
        {
            renderer.UploadArt(atOnce: true);
            world.Step(Frame, picture);
        }
        while (SpriteCatalog.Current.IsLoading || picture.LateSprites > 0);
        Stamp[] stamps = [.. Copy(picture, renderer)];
        if (stamps.Length < leastQuads)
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
            // The viewport is read on every call because it shrinks to 9 pixels across once the
            // small target is set.
            batch.Begin(transformMatrix: Matrix.CreateScale(device.Viewport.Width / Screen.Width));
            foreach ((Texture2D texture, Vector2 position, Rectangle source, Vector2 scale, Color color) in stamps)
                batch.Draw(texture, position, source, color, 0, Vector2.Zero, scale, SpriteEffects.None, 0);
            batch.End();
        }

        // Draws once beforehand, because the description below needs the CallCount of a finished
        // draw.
        Ours();
        string scene = $"{stamps.Length} quads in {renderer.CallCount} calls against {picture.Batches.Length}";
        yield return Compare($"frame time, {scene}", Shown(Ours), Shown(Plain));
        yield return new Figure("allocated in 600 quiet frames", Timing.BytesAllocated(600, Shown(Ours)), "bytes", 0);

        // Without a graphics card the processor fills the pixels, which takes so long that it hides everything
        // else. So the target is tiny.
        device.SetRenderTarget(speck);
        yield return Compare("frame time with next to no pixels to fill", Finished(Ours), Finished(Plain));

        Action Shown(Action draw) => draw + device.Present;

        Action Finished(Action draw)
        {
            // Reading the pixels back makes the processor wait until the drawing is done, so the
            // time includes it. The array is made once per action, outside the timed calls.
            var pixels = new Color[speck.Width * speck.Height];
            return draw + (() => speck.GetData(pixels));
        }
    }

    private static Figure Compare(string name, Action ours, Action plain)
    {
        (double ourTime, double plainTime) = Timing.Race(300, ours, plain);
        return new Figure(name, ourTime / plainTime, "times", 1.25, $"{ourTime:0.00} ms against {plainTime:0.00} ms");
    }

    /// <summary>
    /// The spans become arrays because a lazy query can't hold a span. Batches and quads keep their
    /// order, so the stamps overlap as in the picture.
    /// </summary>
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
            // Texture coordinates become whole pixels: on a page 1024 wide, 0.25 and 0.5 give a
            // corner at 256 and a size of 256. Min and Max keep the size from going negative when
            // the coordinates run backwards.
            Vector2 corner = Vector2.Round(Vector2.Min(quad.UvMin, quad.UvMax) * pageSize);
            Vector2 size = Vector2.Round(Vector2.Max(quad.UvMin, quad.UvMax) * pageSize) - corner;
            var source = new Rectangle(corner.ToPoint(), size.ToPoint());
            // Heights count upwards in the picture but downwards in SpriteBatch, so a quad whose
            // top is at Screen.Height lands at 0. A place 64 wide cut from 128 pixels gets a scale
            // of 0.5.
            return new Stamp(texture, new Vector2(place.Left, Screen.Height - place.Top), source, place.Size / size, quad.Color);
        }
    }
}
