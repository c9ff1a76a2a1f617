/*
 * Checks what LogFile leaves on disk when messages repeat, when the console fails and when the
 * program starts again.
 */
using System.IO.Pipes;
using Greenstack.Desktop;

namespace Greenstack.Tests;

public sealed class LogFileTests : IDisposable
{
    private readonly TempFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void AFaultInEveryFrameIsCountedInsteadOfRepeatedAndHidesNoOther()
    {
        var log = new LogFile(new DataFolder(folder.Path), TextWriter.Null);
        for (int frame = 0; frame < 1000; frame++)
        {
            log.Write(LogLevel.Error, "one\n   at Somewhere");
            log.Write(LogLevel.Error, "two");
        }

        log.Write(LogLevel.Error, "rare");

        string[] lines = File.ReadAllLines(folder.File(LogFile.FileName));
        // Ten lines agree with a report at the 1st, 10th, 100th and 1000th time for both messages,
        // which makes eight, plus the stack line once and the rare message.
        Assert.Equal(10, lines.Length);
        Assert.EndsWith("Error (1000 times): one", lines[^3]);
        Assert.EndsWith("Error: rare", lines[^1]);
    }

    [Fact]
    public void TheLogFileIsWrittenAlthoughTheConsoleIsGone()
    {
        using var pipe = new AnonymousPipeServerStream(PipeDirection.Out);
        // With its only reader closed, the pipe refuses writes. The next check proves that, so the
        // log really meets a broken console.
        pipe.DisposeLocalCopyOfClientHandle();
        var console = new StreamWriter(pipe) { AutoFlush = true };
        Assert.ThrowsAny<IOException>(() => console.WriteLine("lost"));

        new LogFile(new DataFolder(folder.Path), new ForgivingConsole(console)).Write(LogLevel.Error, "kept");

        Assert.EndsWith("kept", File.ReadAllLines(folder.File(LogFile.FileName)).Single());
    }

    [Fact]
    public void TheLogOfTheRunBeforeIsKept()
    {
        // Three logs opened in turn on one folder stand for three runs. The third pushes out the
        // first, and Single shows that the runs are not appended to one another.
        foreach (string run in new[] { "first", "second", "third" })
            new LogFile(new DataFolder(folder.Path), TextWriter.Null).Write(LogLevel.Info, run);

        Assert.EndsWith("second", File.ReadAllLines(folder.File("greenstack.previous.log")).Single());
    }
}
