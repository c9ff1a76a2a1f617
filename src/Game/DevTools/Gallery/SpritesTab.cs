/*
 * Lists the sprite catalog as thumbnails and opens a close-up of the one tapped. ListSections
 * makes one section per folder and a last one for aliases, and both use the same local functions.
 * Sprites are looked up only when a thumbnail is built or tapped.
 */
namespace Greenstack.Game;

/// <summary>Every sprite by its folder, and every alias. A tap shows one enlarged, with its measurements.</summary>
internal sealed class SpritesTab : IGalleryTab
{
    public string Title => "Sprites";

    public IReadOnlyList<GallerySection> ListSections(Gallery gallery)
    {
        SpriteCatalog catalog = SpriteCatalog.Current;
        // The folder is the part before the first slash, so "icons/gem" falls under "icons". False
        // sorts before true, which puts "icons" first, and the stable sort leaves the other
        // folders in catalog order.
        return
        [
            .. catalog.Names.GroupBy(name => name.Split('/')[0], Section).OrderBy(section => section.Name != "icons"),
            Section("aliases", catalog.Aliases.Keys.Order(StringComparer.OrdinalIgnoreCase)),
        ];

        GallerySection Section(string title, IEnumerable<string> names) =>
            new(title, Columns: 4, RowHeight: 132, [.. names.Select(Thumbnail)]);

        Exhibit Thumbnail(string name) => new(name, () => GalleryLook.Picture(catalog.Get(name)))
        {
            OnTap = () => gallery.ShowCloseUp(CloseUp(catalog.Get(name))),
        };
    }

    private static Column CloseUp(Sprite sprite) => new()
    {
        Gap = 12,
        Children =
        [
            new Label(sprite.Name, TextStyles.Title),
            new Image("ui/paper") { Flex = 2, Children = [GalleryLook.Picture(sprite, largestZoom: 3)] },
            new Image(Panel.InsetViolet) { Flex = 1, Children = [OtherUse(sprite)] },
            new Label(Describe(sprite), GalleryLook.Control) { Wrap = true },
        ],
    };

    /// <summary>A nine-sliced sprite stretched, any other in grey.</summary>
    private static Widget OtherUse(Sprite sprite) =>
        sprite.Slice is null ? GalleryLook.Picture(sprite.Grey, largestZoom: 2) : new Image(sprite).Stretch(40);

    private static string Describe(Sprite sprite)
    {
        Rect bounds = sprite.Bounds;
        // Bounds are measured from the pivot: a Left of -32 and a Top of 32 give (32, 32).
        // Subtracting from 0 avoids a negative zero when Left is 0.
        string text = $"{bounds.Width:0.#} x {bounds.Height:0.#}, pivot at ({0 - bounds.Left:0.#}, {bounds.Top:0.#})";
        if (sprite.Slice is { } slice)
            text += $"\nslices {slice.Left}, {slice.Top}, {slice.Right}, {slice.Bottom}";
        // Aliases are stored by alias, so finding those of one sprite means going through them
        // all.
        string[] aliases = [.. from alias in SpriteCatalog.Current.Aliases where alias.Value == sprite.Name select alias.Key];
        return aliases.Length > 0 ? $"{text}\nalso called {string.Join(", ", aliases)}" : text;
    }
}
