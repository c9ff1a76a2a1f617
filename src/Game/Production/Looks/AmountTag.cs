/*
 * Reads a number through a callback on each draw and shows it on a plate, rewriting the text only
 * when a number of at least 1 differs from the last one shown. The plate's zoom glides towards 1
 * or 0, with the hop added on top.
 */
namespace Greenstack.Game;

/// <summary>A small plate that shows how much stock there is. It shrinks away below 1, and hops when the amount grows.</summary>
public sealed class AmountTag(Func<double> amount) : Renderer
{
    private const float PlateZoom = 0.56f;

    private static readonly Rect TextBox = Rect.Around(Vector2.Zero, new Vector2(50, 18));
    private static readonly Rect PlateBox = Rect.Around(new Vector2(0, -0.5f), new Vector2(104, 35));

    private readonly Sprite plate = SpriteCatalog.Current.Get("ui/pill");
    private readonly TextBlock label = new() { Style = TextStyles.Outlined(13.5f, Palette.DarkOutline), MinSize = 11 };
    private Glide presence = new(0.06f);
    private Jolt hop = new(0.22f, swings: 0.5f);
    private double shown;

    public override void Draw(DrawList list)
    {
        double current = amount();
        // Below 1 the old text stays, so the plate doesn't show 0 while it shrinks. Going from 5
        // to 0 to 3 gives no hop, since 3 is compared with 5.
        if (current >= 1 && current != shown)
        {
            if (current > shown)
                hop.Start();
            shown = current;
            label.SetText(Money.WriteFigure(stackalloc char[NumberFormat.LongestText], current));
        }

        float zoom = presence.Toward(current >= 1 ? 1 : 0);
        if (zoom < 0.05f)
            return;
        Affine place = Owner.LocalToWorld.Apply(Affine.At(Vector2.Zero, zoom: zoom + (0.25f * hop.Value)));
        list.Add(plate, place.Apply(Affine.At(Vector2.Zero, zoom: PlateZoom)), PlateBox, Color.White);
        label.Draw(list, place, TextBox, Color.White);
    }
}
