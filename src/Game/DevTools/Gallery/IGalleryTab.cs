namespace Greenstack.Game;

/// <summary>One kind of thing that the gallery shows.</summary>
public interface IGalleryTab
{
    string Title { get; }

    IReadOnlyList<GallerySection> ListSections(Gallery gallery);
}

/// <summary>A shelf of a tab: exhibits in cells of one size.</summary>
public sealed record GallerySection(string Name, int Columns, float RowHeight, IReadOnlyList<Exhibit> Exhibits)
{
    /// <summary>Whether a search in the tab looks here; it need not where exhibits only vary those of another section.</summary>
    public bool IsSearched { get; init; } = true;
}

/// <summary>A thing under its name. It is built only while it is in sight.</summary>
public sealed record Exhibit(string Name, Func<Widget> Build)
{
    public Action? OnTap { get; init; }
}
