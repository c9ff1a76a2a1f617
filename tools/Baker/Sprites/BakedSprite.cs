using Greenstack.Engine;
using SkiaSharp;

namespace Greenstack.Baker;

/// <summary>
/// One drawing as pixels: a cutout for each of <see cref="SpriteIndex.Densities"/>, then its small copy if it has one.
/// </summary>
internal sealed record BakedSprite(SpriteIndex.Sides Bounds, Cutout[] Cutouts)
{
    /// <summary>Raise this when the same drawing would come out differently, so that the cache isn't used.</summary>
    private const int Version = 1;

    /// <summary>The pixels per unit of a small copy.</summary>
    private const int SmallDensity = 1;

    public Cutout? Small => Cutouts.ElementAtOrDefault(SpriteIndex.Densities.Length);

    /// <param name="densityFor">The pixels per unit that this drawing gets in place of a usual density.</param>
    public static BakedSprite Bake(BakeJob job, SourceFile file, Func<int, int> densityFor, bool hasSmallCopy = false)
    {
        int[] densities = [.. SpriteIndex.Densities.Select(densityFor)];
        if (hasSmallCopy)
            densities = [.. densities, SmallDensity];
        string key = $"sprite {Version} {SpriteIndex.Ring} {string.Join(',', densities)} {file.Hash}";
        using var reader = new BinaryReader(new MemoryStream(job.Cached(key, () => Render(file, densities))));
        return new BakedSprite(SpriteIndex.Sides.Read(reader), [.. densities.Select(_ => Cutout.Read(reader))]);
    }

    private static byte[] Render(SourceFile file, int[] densities)
    {
        using var picture = new SvgPicture(file);
        SKRect box = picture.ViewBox;
        int longest = (SheetPacker.MaxPageSize - (2 * SpriteIndex.Ring)) / densities.Max();
        if (Math.Max(box.Width, box.Height) > longest)
            throw file.Fault($"The drawing is larger than {longest} units and fits on no page.");

        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        new SpriteIndex.Sides(box.Left, -box.Top, box.Right, -box.Bottom).Write(writer);
        foreach (int density in densities)
            Cutout.From(picture, density).Write(writer);
        return bytes.ToArray();
    }
}
