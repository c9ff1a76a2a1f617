/*
 * Draws a barrow and piles heap sprites over it, as many as Fill calls for.
 */
namespace Greenstack.Game;

/// <summary>A sweeper's barrow with its heap.</summary>
public sealed class SweeperCart : Renderer
{
    private readonly Sprite barrow = SpriteCatalog.Current.Get("growroom/sweeper-cart");

    private readonly Sprite[] heaps =
        [.. Enumerable.Range(1, 3).Select(size => SpriteCatalog.Current.Get($"growroom/sweeper-cart-fill-{size}"))];

    /// <summary>From 0 to 1; anything above 0 shows a heap.</summary>
    public float Fill { get; set => field = Math.Clamp(value, 0, 1); }

    public override void Draw(DrawList list)
    {
        list.Add(barrow, Owner.LocalToWorld, Color.White);
        // The heaps add up: a Fill of 0.1 draws one, 0.5 draws two (0 and 1 are within 1.5), and 1
        // draws three, where the array's length ends the loop.
        for (int i = 0; Fill > 0 && i < heaps.Length && i <= Fill * heaps.Length; i++)
            list.Add(heaps[i], Owner.LocalToWorld, Color.White);
    }
}
