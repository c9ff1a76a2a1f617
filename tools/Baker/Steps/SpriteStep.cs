/*
 * Bakes the sprites in parallel, then handles one atlas at a time on a single thread. The baked
 * names come first, because the slice table and the aliases are both checked against them. Within
 * an atlas, the order of its members ties pixels, sheets and entries together, so it is settled
 * once and reused for each density. The index is written last, when all the sheets are known.
 */
using System.Collections.Concurrent;
using Greenstack.Engine;

namespace Greenstack.Baker;

/// <summary>Bakes the SVG art into atlases, and writes the index by which the game finds and measures sprites.</summary>
internal sealed class SpriteStep : IBakeStep
{
    private const string SpriteFolder = "art/sprites/";
    private const string SpriteFiles = SpriteFolder + "*.svg";
    private const string AliasFiles = "art/aliases/*.json";
    /// <summary>
    /// Multiplies the density for close-ups, so at density 2 a close-up is baked at 6.
    /// </summary>
    private const int CloseUpFineness = 3;

    public string Name => "sprites";

    public IReadOnlyList<string> Inputs { get; } = [SpriteFiles, AliasFiles, AtlasPlan.Path, SliceTable.Path];

    public void Bake(BakeJob job)
    {
        AtlasPlan plan = job.Input(AtlasPlan.Path).ReadJson<AtlasPlan>();
        SortedDictionary<string, BakedSprite> sprites = BakeSprites(job, plan);
        var slices = new SliceTable(job.Input(SliceTable.Path), sprites.ContainsKey);
        Dictionary<string, string> aliases = ReadAliases(job, sprites.ContainsKey);

        List<SpriteIndex.Atlas> atlases = [];
        foreach ((string name, AtlasPlan.Group group, string[] itsSprites) in plan.Divide(sprites.Keys))
        {
            // Sprites with a small copy come first, so that the n-th copy belongs to the n-th sprite.
            string[] members = [.. itsSprites.OrderBy(member => sprites[member].Small is null)];
            List<SpriteIndex.Sheet> sheets = [];
            // The loop variable is a position in Densities, not a scale. Each sprite's Cutouts
            // must follow the same order.
            for (int density = 0; density < SpriteIndex.Densities.Length; density++)
            {
                // With five members of which two have small copies, density 0 gives cutouts 0 to 4
                // for the members, then 5 and 6 for the copies of members 0 and 1.
                Cutout[] cutouts = [.. members.Select(member => sprites[member].Cutouts[density])];

                // Windows that use the finer art have such small pixels that grain hardly shows.
                if (density == 0)
                    cutouts = [.. cutouts, .. members.Select(member => sprites[member].Small).OfType<Cutout>()];
                string path = $"atlases/{name}@{SpriteIndex.Densities[density]}x.bin";
                // The packer and Join get the same array, so the sheet and the pixel file list the
                // cutouts in one order.
                sheets.Add(SheetPacker.Pack(path, cutouts, group.PageSizeAt(SpriteIndex.Densities[density])));
                job.Write(path, Join(cutouts));
            }

            SpriteIndex.Entry[] entries = [.. members.Select(member => slices.Describe(member, sprites[member].Bounds))];
            atlases.Add(new SpriteIndex.Atlas(name, group.Name, group.Resident, entries, [.. sheets]));
        }

        job.Write(SpriteIndex.Path, new SpriteIndex([.. atlases], aliases).ToBytes());
    }

    private static byte[] Join(Cutout[] cutouts)
    {
        var joined = new MemoryStream();
        foreach (Cutout cutout in cutouts)
            joined.Write(cutout.PackedPixels);
        return joined.ToArray();
    }

    private static SortedDictionary<string, BakedSprite> BakeSprites(BakeJob job, AtlasPlan plan)
    {
        ConcurrentDictionary<string, BakedSprite> sprites = [];
        // Collecting faults lets the other files finish, so one run reports each file with a
        // content error. Other exceptions still end the loop.
        ConcurrentBag<ContentException> faults = [];
        var options = new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount };
        Parallel.ForEach(job.InputsLike(SpriteFiles), options, file =>
        {
            try
            {
                // The folder and the extension are cut off, so "art/sprites/ui/leaf.svg" becomes
                // "ui/leaf".
                string name = Path.ChangeExtension(file.Path[SpriteFolder.Length..], null);
                bool isSoft = Wildcard.MatchesAny(plan.Soft, name);
                bool hasSmallCopy = Wildcard.MatchesAny(plan.Small, name);
                // A soft sprite is baked at 1 for whatever density is asked.
                sprites[name] = BakedSprite.Bake(job, file, density => isSoft ? 1 : density, hasSmallCopy);
                if (Wildcard.MatchesAny(plan.CloseUps, name))
                    sprites[$"{name}-close-up"] = BakedSprite.Bake(job, file, density => density * CloseUpFineness);
            }
            catch (ContentException fault)
            {
                faults.Add(fault);
            }
        });
        // Threads finish in varying order, and the ordinal sort gives the names a fixed one.
        return faults.IsEmpty ? new(sprites, StringComparer.Ordinal) : throw new AggregateException(faults);
    }

    private static Dictionary<string, string> ReadAliases(BakeJob job, Predicate<string> isSprite)
    {
        Dictionary<string, string> aliases = [];
        foreach (SourceFile file in job.InputsLike(AliasFiles))
        {
            foreach ((string alias, string target) in file.ReadJson<Dictionary<string, string>>())
            {
                if (!isSprite(target))
                    throw file.Fault($"'{alias}' stands for '{target}', which is no sprite.");
                // An alias can't share a sprite's name, and its target must be a sprite, so
                // aliases never form chains and one lookup resolves them.
                if (isSprite(alias) || !aliases.TryAdd(alias, target))
                    throw file.Fault($"The name '{alias}' is taken.");
            }
        }

        return aliases;
    }
}
