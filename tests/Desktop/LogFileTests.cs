using Greenstack.Desktop;

namespace Greenstack.Tests;

public sealed class LogFileTests : IDisposable
{
    private readonly DataFolder folder = new(Directory.CreateTempSubdirectory("greenstack-log-").FullName);

    public void Dispose() => Directory.Delete(folder.Path, recursive: true);

    [Fact]
    public void FaultsOfEveryFrameAreCountedNotRepeatedAndHideNoOther()
    {
        var log = new LogFile(folder, TextWriter.Null);
        for (int frame = 0; frame < 1000; frame++)
        {
            log.Write(LogLevel.Error, "one\n   at Somewhere");
            log.Write(LogLevel.Error, "two");
        }

        log.Write(LogLevel.Error, "rare");

        string[] lines = File.ReadAllLines(folder.FileNamed(LogFile.FileName));
        Assert.Equal(10, lines.Length);
        Assert.EndsWith("Error (1000 times): one", lines[^3]);
        Assert.EndsWith("Error: rare", lines[^1]);
    }

    [Fact]
    public void TheLogOfTheRunBeforeIsKept()
    {
        foreach (string run in new[] { "first", "second", "third" })
            new LogFile(folder, TextWriter.Null).Write(LogLevel.Info, run);

        Assert.EndsWith("second", File.ReadAllLines(folder.FileNamed("greenstack.previous.log")).Single());
    }
}
