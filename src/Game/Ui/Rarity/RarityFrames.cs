namespace Greenstack.Game;

/// <summary>The pictures that come in one version for each rarity; null for a rarity that doesn't exist.</summary>
public static class RarityFrames
{
    /// <summary>A card: 120 x 168, or 120 x 216 when tall.</summary>
    public static Sprite? Lookup(RarityLevels rarity, bool tall = false) => Find(tall ? "cards/tall" : "cards/card", rarity);

    /// <summary>The round frame of a head or a bud.</summary>
    public static Sprite? LookupSubRarity(RarityLevels rarity) => Find("cards/sub", rarity);

    /// <summary>The small card of rows and summaries, 60 x 74.</summary>
    public static Sprite? LookupMini(RarityLevels rarity) => Find("cards/mini", rarity);

    /// <summary>The picture that fills the screen behind a reward.</summary>
    public static Sprite? LookupBackdrop(RarityLevels rarity) => Find("ui/backdrop", rarity);

    private static Sprite? Find(string family, RarityLevels rarity) =>
        SpriteCatalog.Current.Find($"{family}-{rarity.ToString().ToLowerInvariant()}");
}
