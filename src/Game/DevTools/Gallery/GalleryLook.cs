namespace Greenstack.Game;

/// <summary>The gallery's own few looks, kept apart from the kit so that it can still show a kit that is broken.</summary>
internal static class GalleryLook
{
    public static readonly Color Backdrop = new(0x2f, 0x1c, 0x57);
    public static readonly TextStyle Heading = new() { Size = 26, Outline = 4 };
    public static readonly TextStyle Control = new() { Size = 16, Outline = 3 };
    public static readonly TextStyle OnPaper = new() { Size = 15, Weight = FontWeight.SemiBold, Color = new(0x4a, 0x2a, 0x63) };
    public static readonly TextStyle Caption = OnPaper with { Size = 12.5f, LineSpacing = 1 };

    public static Image Fill(Color color) => new(Sprite.White) { Color = color, KeepsProportions = false, CatchesPointer = true };

    public static Toggle Choice(string text, string onSprite, Func<bool> isChosen, Action choose) => new(isChosen, _ => choose())
    {
        Name = text,
        Sprite = SpriteCatalog.Current.Get("ui/btn-violet"),
        OnSprite = SpriteCatalog.Current.Get(onSprite),
        Children = [new Label(text, Control)],
    };

    /// <summary>A sprite at its own size, or smaller where that doesn't fit; a nine-sliced one isn't stretched.</summary>
    public static Widget Picture(Sprite sprite, float largestZoom = 1) => new FittedPicture(sprite, largestZoom);

    private sealed class FittedPicture(Sprite sprite, float largestZoom) : Widget
    {
        protected override void Draw(DrawList list)
        {
            Vector2 own = sprite.Bounds.Size;
            float zoom = Math.Min(largestZoom, Math.Min(Size.X / own.X, Size.Y / own.Y));
            var place = new Affine(Vector2.UnitX * zoom, Vector2.UnitY * zoom, Rect.Center - (sprite.Bounds.Center * zoom));
            list.Add(sprite, LocalToWorld.Apply(place), Color.White);
        }
    }
}
