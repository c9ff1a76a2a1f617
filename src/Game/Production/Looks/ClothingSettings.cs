using System.Text.Json;

namespace Greenstack.Game;

/// <summary>
/// The wardrobe from which an <see cref="Outfit"/> is picked, as the names of its sprites. A list of variations has one entry for
/// each skin tone, or a single one for all.
/// </summary>
public sealed class ClothingSettings
{
    private const string PackagedPath = "art/sprites/wardrobe/catalogue.json";

    private static readonly Lazy<ClothingSettings> Parsed = new(() =>
        JsonSerializer.Deserialize<ClothingSettings>(PackagedFiles.ReadText(PackagedPath) ?? "null")
            ?? throw new FileNotFoundException($"content/{PackagedPath} is missing."));

    public static ClothingSettings Packaged => Parsed.Value;

    /// <summary>For each gender, the look of the rig for whose joints the parts were drawn.</summary>
    public required Dictionary<Outfit.Gender, string> Figures { get; init; }

    public required Head[] MaleHeads { get; init; }

    public required HairColor[] MaleHair { get; init; }

    public required string[] MaleMouths { get; init; }

    public required string[] MaleNoses { get; init; }

    public required Shirt[] MaleShirts { get; init; }

    public required Glove[] MaleGloves { get; init; }

    public required Pant[] MalePants { get; init; }

    public required Shoe[] MaleShoes { get; init; }

    public required Head[] FemaleHeads { get; init; }

    public required HairColor[] FemaleHair { get; init; }

    public required string[] FemaleMouths { get; init; }

    public required string[] FemaleNoses { get; init; }

    public required Shirt[] FemaleShirts { get; init; }

    public required Glove[] FemaleGloves { get; init; }

    public required Pant[] FemalePants { get; init; }

    public required Shoe[] FemaleShoes { get; init; }

    public sealed record Head(string HeadName, HeadVariation[] skintone_variations);

    public sealed record HeadVariation(string head);

    /// <param name="eyebrow_variations">Eyes with their brows, and beards and glasses.</param>
    public sealed record HairColor(string HairColorName, string[] style_variations, string[] eyebrow_variations);

    public sealed record Shirt(string ShirtName, ShirtVariation[] skintone_variations);

    public sealed record ShirtVariation(
        string torso, string arm_forward, string arm_back, string lower_arm_back, string lower_arm_forward);

    public sealed record Glove(string GloveName, GloveVariation[] skintone_variations);

    public sealed record GloveVariation(
        string lowerarm_forward, string foreward_hand, string lowerarm_back, string back_hand, string open_hand);

    public sealed record Pant(string PantName, PantVariation[] skintone_variations);

    public sealed record PantVariation(string hips, string leg_forward, string leg_back);

    public sealed record Shoe(string ShoeName, ShoeVariation[] skintone_variations);

    public sealed record ShoeVariation(string foot_forward, string foot_back);
}
