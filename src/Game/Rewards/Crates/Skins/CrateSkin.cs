namespace Greenstack.Game;

/// <summary>The look and the sounds of one kind of crate.</summary>
/// <param name="Picture">The flat icon's name; the names of the parts add "-lid", "-body" and "-inside".</param>
public sealed record CrateSkin(CrateSkinType SkinType, string Picture, Color HighlightColor)
{
    public Sprite? IconSprite => SpriteCatalog.Current.Find(Picture);

    /// <summary>A plainer drawing for where the icon is tiny. Only the crates that can be free have one.</summary>
    public Sprite? TinyIconSprite => SpriteCatalog.Current.Find(Picture.Replace("goods/", "icons/")) ?? IconSprite;

    public Sprite? LidSprite => SpriteCatalog.Current.Find(Picture + "-lid");

    public Sprite? BodySprite => SpriteCatalog.Current.Find(Picture + "-body");

    /// <summary>The inside of the open crate, with its lid leaning back.</summary>
    public Sprite? BackWallSprite => SpriteCatalog.Current.Find(Picture + "-inside");

    /// <summary>The height of the lid's hinge above the floor.</summary>
    public float HingeHeight { get; init; } = 74;

    public string SoundReveal { get; init; } = "Plant-Planted";

    public string SoundOpen { get; init; } = "Store-Collect-Reward";

    public string SoundCard { get; init; } = "Card-Common";

    /// <summary>These create the ornaments in the middle of the crate.</summary>
    public IReadOnlyList<Func<SceneObject>> CenterBoxPrefabs { get; init; } = [];

    public bool IsManagerCrate => SkinType is CrateSkinType.Manager1 or CrateSkinType.Manager2;
}
