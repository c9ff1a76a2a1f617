/*
 * Maps each CrateSkinType to its picture, highlight colour and extras through one shared table,
 * Reference. The static FindIcon methods go through GetSkinByType, which searches that table and
 * logs a warning for a type without a row.
 */
namespace Greenstack.Game;

/// <summary>The table of the crates' looks.</summary>
public sealed class CrateSkinsPrefab
{
    /// <summary>
    /// Must stay above Reference: static fields are initialised from top to bottom, and creating
    /// Reference reads this array, which would otherwise still be null in the rows that use it.
    /// </summary>
    private static readonly Func<SceneObject>[] Precious = [CrateOrnaments.Twinkle];

    public static CrateSkinsPrefab Reference { get; } = new();

    /// <summary>
    /// Rows are found by their type, so their order is free, but of two rows with the same type
    /// only the first is used. What a row leaves out takes CrateSkin's default, such as a hinge
    /// height of 74.
    /// </summary>
    public IReadOnlyList<CrateSkin> Skins { get; init; } =
    [
        new(CrateSkinType.Crate1, "goods/crate-1", Palette.Hex(0xffe2a8)),
        new(CrateSkinType.Crate2, "goods/crate-2", Palette.Hex(0xffe9a0)),
        new(CrateSkinType.Crate3, "goods/crate-3", Palette.Hex(0xb8fbe6)),
        new(CrateSkinType.Crate4, "goods/crate-4", Palette.Hex(0xffb3d1)) { CenterBoxPrefabs = Precious },
        new(CrateSkinType.Crate5, "goods/crate-5", Palette.Hex(0xe2b8ff)) { CenterBoxPrefabs = Precious },
        new(CrateSkinType.Crate6, "goods/crate-6", Palette.Hex(0xfff3b0)) { CenterBoxPrefabs = Precious },
        new(CrateSkinType.Trophy1, "goods/crate-trophy-1", Palette.Hex(0xffcfa0)),
        new(CrateSkinType.Trophy2, "goods/crate-trophy-2", Palette.Hex(0xe4eeff)),
        new(CrateSkinType.Trophy3, "goods/crate-trophy-3", Palette.Hex(0xfff3b0)),
        new(CrateSkinType.Trophy4, "goods/crate-trophy-4", Palette.Hex(0xbdf3ff)),
        new(CrateSkinType.Manager1, "goods/crate-manager-1", Palette.Hex(0xffe2a8)),
        new(CrateSkinType.Manager2, "goods/crate-manager-2", Palette.Hex(0xbdf3ff)) { CenterBoxPrefabs = Precious },
        new(CrateSkinType.Envelope, "goods/envelope", Palette.Hex(0xffd9d0)) { HingeHeight = 84, SoundReveal = "Card-Common" },
    ];

    /// <summary>The icon of the crate that a reward or a loot row names; null for an unknown name.</summary>
    public static Sprite? FindIcon(string? crateName) =>
        CrateSettingsQuery.TryParseCrateSkin(crateName, out CrateSkinType type) ? FindIcon(type) : null;

    /// <summary>
    /// Null if the type has no row or its picture isn't found.
    /// </summary>
    public static Sprite? FindIcon(CrateSkinType skinType) => Reference.GetSkinByType(skinType)?.IconSprite;

    /// <summary>
    /// Null for a type without a row, so callers must check.
    /// </summary>
    public CrateSkin? GetSkinByType(CrateSkinType skinType)
    {
        CrateSkin? skin = Skins.FirstOrDefault(skin => skin.SkinType == skinType);
        if (skin is null)
            Log.Warning($"Failed to find skin for crate: {skinType}");
        return skin;
    }
}
