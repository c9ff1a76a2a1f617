/*
 * Runs the baker as a separate process over a temporary content folder and judges it by its exit
 * code, what it prints and the files it leaves. The constructor lays out a folder that can be
 * baked, with two square sprites; xUnit repeats this for each test case, and Dispose deletes the
 * folder. A test then changes the content through Write, calls Bake and compares the output or the
 * message.
 */
using System.Diagnostics;
using System.Reflection;

namespace Greenstack.Tests;

/// <summary>Runs the real baker on a content folder of two sprites.</summary>
public sealed class BakerTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("greenstack-baker").FullName;

    public BakerTests()
    {
        Write("art/atlases.json", """{ "soft": [], "groups": [{ "name": "all", "sprites": ["ui/*"] }] }""");
        Write("art/sprites/ui/slices.json", "{}");
        Write("art/sprites/ui/a.svg", Square("red"));
        Write("art/sprites/ui/b.svg", Square("blue"));
    }

    private string Output => Path.Combine(folder, "output");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void OnlyFilesWithNewContentAreBakedAgain()
    {
        Assert.Equal(0, Bake().ExitCode);
        Dictionary<string, DateTime> first = CachedSprites();
        byte[] firstAtlas = File.ReadAllBytes(Path.Combine(Output, "package/atlases/all@2x.bin"));

        // The same text gives the file a new time but no new content, so the bake must succeed and
        // print nothing.
        Write("art/sprites/ui/a.svg", Square("red"));
        Assert.Equal((0, ""), Bake());

        Write("art/sprites/ui/b.svg", Square("green"));
        Assert.Equal(0, Bake().ExitCode);
        Assert.Equal(2, CachedSprites().Count);
        // Compares pairs of path and write time: the entry of the unchanged sprite must keep both,
        // while the other must differ from the first bake in at least one.
        Assert.Single(CachedSprites().Intersect(first));
        Assert.NotEqual(firstAtlas, File.ReadAllBytes(Path.Combine(Output, "package/atlases/all@2x.bin")));
    }

    [Theory]
    [InlineData("art/sprites/ui/b.svg", """<svg viewBox="0 0 8 8"><path""")]
    [InlineData("art/sprites/ui/b.svg", """<svg xmlns="http://www.w3.org/2000/svg" />""")]
    [InlineData("art/aliases/ui.json", """{ "Other": "ui/c" }""")]
    [InlineData("art/sprites/ui/slices.json", """{ "a": { "slice": [1, 2] } }""")]
    [InlineData("art/atlases.json", """{ "soft": [], "groups": [] }""")]
    public void ABadFileFailsTheBakeUnderItsName(string path, string text)
    {
        Write(path, text);

        (int exitCode, string said) = Bake();

        Assert.Equal(1, exitCode);
        // The path may be printed with the separators of the platform, so they are unified before
        // the comparison.
        Assert.Contains($"{path} : error", said.Replace('\\', '/'));
    }

    private static string Square(string colour) =>
        $"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8"><path d="M0 0H8V8H0Z" fill="{colour}"/></svg>""";

    private Dictionary<string, DateTime> CachedSprites() =>
        Directory.GetFiles(Path.Combine(Output, "cache")).ToDictionary(file => file, File.GetLastWriteTimeUtc);

    private void Write(string path, string text)
    {
        var file = new FileInfo(Path.Combine(folder, "content", path));
        file.Directory?.Create();
        File.WriteAllText(file.FullName, text);
    }

    private (int ExitCode, string Said) Bake()
    {
        // The path of the baker is read from this assembly's metadata; Single throws unless
        // exactly one entry has the key.
        string baker = typeof(BakerTests).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
            .Single(attribute => attribute.Key == "Baker").Value ?? "";
        var start = new ProcessStartInfo("dotnet", [baker, Path.Combine(folder, "content"), Output, "sprites"])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        using Process process = Assert.IsType<Process>(Process.Start(start));
        string said = process.StandardError.ReadToEnd() + process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return (process.ExitCode, said);
    }
}
