namespace Greenstack.Game;

/// <summary>The looks that the parts of the gallery share.</summary>
internal static class GalleryLook
{
    public static readonly TextStyle Control = TextStyles.Outlined(16, Palette.Ink);
    public static readonly TextStyle Caption = TextStyles.OnPaper(12.5f, FontWeight.SemiBold) with { LineSpacing = 1 };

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
