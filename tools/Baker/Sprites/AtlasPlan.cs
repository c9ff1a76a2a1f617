namespace Greenstack.Baker;

/// <summary>How the authors have divided the sprites into groups that are used, and so loaded, together.</summary>
internal sealed record AtlasPlan(string[] Soft, AtlasPlan.Group[] Groups)
{
    public const string Path = "art/atlases.json";

    /// <summary>The sprites that are also baked at a higher density, for screens that show them enlarged.</summary>
    public string[] CloseUps { get; init; } = [];

    /// <summary>The sprites that also get a coarser copy, for screens that show them at half their size or less.</summary>
    public string[] Small { get; init; } = [];

    /// <summary>The atlases to bake, each with the names of its sprites.</summary>
    public IEnumerable<(string Name, Group Group, string[] Members)> Divide(IEnumerable<string> sprites) =>
        from sprite in sprites
        let home = GroupOf(sprite)
        group sprite by (Name: home.Apart ? $"{home.Name}/{sprite.Replace('/', '-')}" : home.Name, Group: home) into atlas
        select (atlas.Key.Name, atlas.Key.Group, atlas.ToArray());

    private Group GroupOf(string sprite) =>
        Groups.FirstOrDefault(group => Wildcard.MatchesAny(group.Sprites, sprite))
        ?? throw new ContentException(Path, $"No group takes the sprite '{sprite}'.");

    internal sealed record Group(
        string Name, string[] Sprites, bool Resident = false, bool Apart = false, bool LargePages = false)
    {
        /// <summary>In units, so that the number of pages is the same for every window.</summary>
        private static readonly (int Width, int Height) SmallPage = (512, 200);

        public (int Width, int Height) PageSizeAt(int density) => LargePages
            ? (SheetPacker.MaxPageSize, SheetPacker.MaxPageSize)
            : (SmallPage.Width * density, SmallPage.Height * density);
    }
}
