namespace Greenstack.Game;

/// <summary>
/// A strain's pictures in the grow room. Those that the design data doesn't name are found by the name of its template.
/// </summary>
public sealed class StrainArt(StrainSetting strain)
{
    public StrainSetting Strain => strain;

    public Sprite Plant { get; } = SpriteCatalog.Current.Get(strain.PlantImageName);

    public Sprite Bud { get; } = SpriteCatalog.Current.Get(strain.BudImageName);

    /// <summary>The buds of one plant that has just been cut.</summary>
    public Sprite Pile { get; } = Find($"pile-{strain.PrefabName}");

    /// <summary>The contents of a basket, from a little to a lot.</summary>
    public IReadOnlyList<Sprite> Heaps { get; } =
        [.. Enumerable.Range(1, 3).Select(size => Find($"heap-{strain.PrefabName}-{size}"))];

    private static Sprite Find(string name) =>
        SpriteCatalog.Current.Find($"growroom/{name}") ?? SpriteCatalog.Current.Get($"plants/{name}");
}
