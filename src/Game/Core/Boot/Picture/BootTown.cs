/*
 * Paints the street scene from back to front when attached, with BootHouse as its centrepiece, and
 * then moves the clouds, flock and balloon each frame. The sorting group around it all also
 * reports whether the town was ever seen, which BootScreen checks before it plays the closing
 * dive.
 */
namespace Greenstack.Game;

/// <summary>A sunny street with the little house. Its origin is the view's lower left corner.</summary>
public sealed class BootTown : Component
{
    private const float Horizon = 148;
    private const float DriftMargin = 90;

    /// <summary>
    /// Speed is in units per second, to the right. The order must match the children of the
    /// drifters object.
    /// </summary>
    private static readonly (string Sprite, Vector2 Start, float Zoom, float Speed)[] Drifters =
    [
        ("outdoor/cloud-1", new Vector2(70, 694), 0.9f, 9),
        ("outdoor/cloud-2", new Vector2(480, 631), 0.8f, 12),
        ("outdoor/cloud-3", new Vector2(50, 490), 0.75f, 6),
        ("outdoor/cloud-2", new Vector2(492, 404), 0.85f, 8),
        ("outdoor/flock", new Vector2(67, 589), 0.7f, 14),
        ("outdoor/balloon", new Vector2(484, 508), 0.62f, 3),
    ];

    private readonly SortingGroup group = new();
    private readonly SceneObject drifters = new("Drifters");

    public BootHouse House { get; } = new();

    public bool WasSeen => group.WasSeen;

    protected override void OnAttach()
    {
        Owner.Add(group);
        Owner.PlacePlainSprite("outdoor/sky-day", 0, Screen.Height).Size = Screen.Size;
        Owner.PlacePlainSprite("outdoor/sun", 452, 710, zoom: 0.8f);
        Owner.AddChild(drifters);
        foreach ((string sprite, Vector2 start, float zoom, _) in Drifters)
            drifters.PlacePlainSprite(sprite, start.X, start.Y, zoom);
        // Placed after the drifters, so that they pass behind the skyline.
        Owner.PlacePlainSprite("outdoor/skyline-1", 0, Horizon);
        Owner.PlacePlainSprite("dispensary/street", 0, Horizon);

        // Plain asphalt, since the street's own markings would stick out around the bar.
        var road = new SpriteRenderer(Sprite.White) { Color = Palette.Hex(0x6b6f95), Size = new Vector2(Screen.Width, 96) };
        Owner.Place(road, Screen.Width / 2, 48);
        // Subtracting the zoomed Left puts the shop's left edge at x = 127, whatever Left is.
        Owner.Place(House, 127 - (ShopLayout.Left * BootHouse.Zoom), Horizon - 4);
    }

    protected override void OnUpdate()
    {
        for (int i = 0; i < Drifters.Length; i++)
        {
            // Index i fits both lists because OnAttach adds one child per entry, in the same
            // order, and nothing else.
            SceneObject drifter = drifters.Children[i];
            drifter.X += Drifters[i].Speed * FrameTime.Delta;
            // The margin lets a sprite leave the view before it jumps to the other side. At speed
            // 9, crossing it takes 10 seconds.
            if (drifter.X > Screen.Width + DriftMargin)
                drifter.X = -DriftMargin;
        }
    }
}
