using System.Collections.Concurrent;

namespace Greenstack.Baker;

/// <summary>One run of a step: what it reads, and where it writes. Any thread may use it.</summary>
internal sealed class BakeJob(IReadOnlyList<SourceFile> inputs, string outputFolder)
{
    public const string PackageFolder = "package";
    public const string CacheFolder = "cache";

    private readonly ConcurrentDictionary<string, bool> outputs = [];

    /// <summary>The files that the step asked for, sorted by path.</summary>
    public IReadOnlyList<SourceFile> Inputs { get; } = inputs;

    /// <summary>The files that this run made or still needs, relative to the output folder.</summary>
    public IEnumerable<string> Outputs => outputs.Keys;

    public SourceFile Input(string path) =>
        Inputs.FirstOrDefault(file => file.Path == path) ?? throw new ContentException(path, "The file is missing.");

    public IEnumerable<SourceFile> InputsLike(string pattern) => Inputs.Where(file => Wildcard.Matches(pattern, file.Path));

    /// <summary>Puts a file into the package, under the path that the game uses for it.</summary>
    public void Write(string path, byte[] bytes)
    {
        string file = Claim($"{PackageFolder}/{path}");
        if (!File.Exists(file) || !File.ReadAllBytes(file).AsSpan().SequenceEqual(bytes))
            Replace(file, bytes);
    }

    /// <summary>
    /// Does costly work only if no earlier run has done it. The key must contain everything that the result depends on.
    /// </summary>
    public byte[] Cached(string key, Func<byte[]> make)
    {
        string file = Claim($"{CacheFolder}/{SourceFile.HashOf(key)}");
        if (File.Exists(file))
            return File.ReadAllBytes(file);
        byte[] bytes = make();
        Replace(file, bytes);
        return bytes;
    }

    /// <summary>If a build is broken off, no half-written file is left for the next one to trust.</summary>
    private static void Replace(string file, byte[] bytes)
    {
        new FileInfo(file).Directory?.Create();
        string draft = $"{file}.{Environment.CurrentManagedThreadId}.tmp";
        File.WriteAllBytes(draft, bytes);
        File.Move(draft, file, overwrite: true);
    }

    private string Claim(string path)
    {
        outputs[path] = true;
        return Path.Combine(outputFolder, path);
    }
}
