using System.Collections.Immutable;

namespace Greenstack.Engine;

/// <summary>
/// Everything about the baked sprites except their pixels. It never changes, so worlds on any thread share one. The baker
/// compiles this file too, which is why it uses nothing else of the engine.
/// </summary>
internal sealed class SpriteIndex
{
    public const string Path = "atlases/index.bin";

    /// <summary>This many pixels around each sprite repeat its edge, so that filtering never reads a neighbour.</summary>
    public const int Ring = 1;

    /// <summary>Pixels per unit. Each atlas is baked once at each of them.</summary>
    public static readonly ImmutableArray<int> Densities = [2, 3];

    private readonly Dictionary<string, (int Atlas, int Slot)> addresses = [];

    public SpriteIndex(Atlas[] atlases, IReadOnlyDictionary<string, string> aliases)
    {
        Atlases = atlases;
        Aliases = aliases;
        for (int atlas = 0; atlas < atlases.Length; atlas++)
        {
            for (int slot = 0; slot < atlases[atlas].Entries.Length; slot++)
                addresses[atlases[atlas].Entries[slot].Name] = (atlas, slot);
        }

        foreach ((string alias, string target) in aliases)
            addresses[alias] = addresses[target];
    }

    public Atlas[] Atlases { get; }

    public IReadOnlyDictionary<string, string> Aliases { get; }

    public static SpriteIndex FromBytes(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        Atlas[] atlases = ReadAll(reader, Atlas.Read);
        return new SpriteIndex(atlases, ReadAll(reader, from => (from.ReadString(), from.ReadString())).ToDictionary());
    }

    public byte[] ToBytes()
    {
        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        WriteAll(writer, Atlases, atlas => atlas.Write(writer));
        WriteAll(writer, Aliases, alias =>
        {
            writer.Write(alias.Key);
            writer.Write(alias.Value);
        });
        return bytes.ToArray();
    }

    /// <summary>Finds a sprite by its name or by an alias.</summary>
    public bool TryFind(string name, out (int Atlas, int Slot) address) => addresses.TryGetValue(name, out address);

    private static T[] ReadAll<T>(BinaryReader reader, Func<BinaryReader, T> read)
    {
        var items = new T[reader.ReadInt32()];
        for (int i = 0; i < items.Length; i++)
            items[i] = read(reader);
        return items;
    }

    private static void WriteAll<T>(BinaryWriter writer, IReadOnlyCollection<T> items, Action<T> write)
    {
        writer.Write(items.Count);
        foreach (T item in items)
            write(item);
    }

    /// <summary>Four margins, or the four edges of a rectangle with y upwards.</summary>
    internal readonly record struct Sides(float Left, float Top, float Right, float Bottom)
    {
        public static Sides Read(BinaryReader from) =>
            new(from.ReadSingle(), from.ReadSingle(), from.ReadSingle(), from.ReadSingle());

        public void Write(BinaryWriter to)
        {
            foreach (float side in (ReadOnlySpan<float>)[Left, Top, Right, Bottom])
                to.Write(side);
        }
    }

    internal readonly record struct PageSize(int Width, int Height)
    {
        public static PageSize Read(BinaryReader from) => new(from.ReadInt32(), from.ReadInt32());

        public void Write(BinaryWriter to)
        {
            to.Write(Width);
            to.Write(Height);
        }
    }

    /// <summary>
    /// Where a sprite lies on its page, ring included, and where in the sheet's file its pixels are:
    /// premultiplied RGBA, top row first, as a Brotli stream of their own.
    /// </summary>
    internal sealed record Place(Sides Area, int Page, int X, int Y, int Width, int Height, int Offset, int Length)
    {
        public static Place Read(BinaryReader from) => new(
            Sides.Read(from), from.ReadInt32(), from.ReadInt32(), from.ReadInt32(),
            from.ReadInt32(), from.ReadInt32(), from.ReadInt32(), from.ReadInt32());

        public void Write(BinaryWriter to)
        {
            Area.Write(to);
            foreach (int field in (ReadOnlySpan<int>)[Page, X, Y, Width, Height, Offset, Length])
                to.Write(field);
        }
    }

    /// <summary>A sprite's measures.</summary>
    internal sealed record Entry(string Name, Sides Bounds, Sides? Slice, Sides Bleed, Sides Padding)
    {
        public static Entry Read(BinaryReader from) => new(
            from.ReadString(), Sides.Read(from), from.ReadBoolean() ? Sides.Read(from) : null,
            Sides.Read(from), Sides.Read(from));

        public void Write(BinaryWriter to)
        {
            to.Write(Name);
            Bounds.Write(to);
            to.Write(Slice.HasValue);
            Slice?.Write(to);
            Bleed.Write(to);
            Padding.Write(to);
        }
    }

    /// <summary>An atlas at one density: a place for each entry, then one for each small copy, in the same order.</summary>
    internal sealed record Sheet(string File, PageSize[] Pages, Place[] Places)
    {
        public static Sheet Read(BinaryReader from) =>
            new(from.ReadString(), ReadAll(from, PageSize.Read), ReadAll(from, Place.Read));

        public void Write(BinaryWriter to)
        {
            to.Write(File);
            WriteAll(to, Pages, page => page.Write(to));
            WriteAll(to, Places, place => place.Write(to));
        }
    }

    /// <summary>Sprites that are loaded together, with a sheet for each of the <see cref="Densities"/>.</summary>
    internal sealed record Atlas(string Name, string Group, bool IsResident, Entry[] Entries, Sheet[] Sheets)
    {
        public static Atlas Read(BinaryReader from) =>
            new(from.ReadString(), from.ReadString(), from.ReadBoolean(), ReadAll(from, Entry.Read), ReadAll(from, Sheet.Read));

        public void Write(BinaryWriter to)
        {
            to.Write(Name);
            to.Write(Group);
            to.Write(IsResident);
            WriteAll(to, Entries, entry => entry.Write(to));
            WriteAll(to, Sheets, sheet => sheet.Write(to));
        }
    }
}
