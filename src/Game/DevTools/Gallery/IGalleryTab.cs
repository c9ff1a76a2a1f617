namespace Greenstack.Game;

/// <summary>One kind of thing that the gallery shows.</summary>
public interface IGalleryTab
{
    string Title { get; }

    IReadOnlyList<GallerySection> ListSections(Gallery gallery);
}

/// <summary>A section of a tab: exhibits in cells of the same size.</summary>
public sealed record GallerySection(string Name, int Columns, float RowHeight, IReadOnlyList<Exhibit> Exhibits)
{
    /// <summary>
    /// Whether a search in the tab includes this section. It needn't if its exhibits are only variations of another section's.
    /// </summary>
    public bool IsSearched { get; init; } = true;
}

/// <summary>A thing with its name. It only exists while it is in sight.</summary>
public sealed record Exhibit(string Name, Func<Widget> Build)
{
    public Action? OnTap { get; init; }
}
