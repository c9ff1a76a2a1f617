using System.Buffers.Binary;
using System.Diagnostics;

namespace Greenstack.Tests;

/// <summary>An X server without a monitor. Tests can read its picture and use its mouse.</summary>
public sealed class VirtualScreen : IDisposable
{
    private readonly TempFolder folder = new();
    private readonly Process server;

    public VirtualScreen(int width, int height)
    {
        string[] arguments =
            ["-displayfd", "1", "-screen", "0", $"{width}x{height}x24", "-nolisten", "tcp", "-nocursor", "-noreset",
                "-fbdir", folder.Path];
        server = Process.Start(new ProcessStartInfo("Xvfb", arguments) { RedirectStandardOutput = true })
            ?? throw new InvalidOperationException("Xvfb didn't start.");
        Display = ":" + (server.StandardOutput.ReadLine() ?? throw new InvalidOperationException("Xvfb opened no display."));
    }

    public static bool IsAvailable => OperatingSystem.IsLinux() && IsInstalled("Xvfb") && IsInstalled("xdotool");

    public string Display { get; }

    /// <summary>Clicks the left button, in pixels from the upper left.</summary>
    public void Click(int x, int y)
    {
        var start = new ProcessStartInfo("xdotool", ["mousemove", $"{x}", $"{y}", "click", "1"])
        {
            Environment = { ["DISPLAY"] = Display },
        };
        using Process mouse = Process.Start(start) ?? throw new InvalidOperationException("xdotool didn't start.");
        mouse.WaitForExit();
        Assert.Equal(0, mouse.ExitCode);
    }

    /// <summary>The mean colour of each region, given in pixels from the upper left, in one picture of the screen.</summary>
    public Color[] MeanColors(IEnumerable<Microsoft.Xna.Framework.Rectangle> regions)
    {
        // An XWD file: a header of big-endian numbers, a colour table, then rows of blue, green, red and a spare byte.
        byte[] dump = File.ReadAllBytes(folder.File("Xvfb_screen0"));
        int Header(int field) => BinaryPrimitives.ReadInt32BigEndian(dump.AsSpan(field * 4));
        int firstPixel = Header(0) + (Header(19) * 12);
        int bytesPerRow = Header(12);

        return [.. regions.Select(region =>
        {
            int[] pixels = [..
                from y in Enumerable.Range(region.Y, region.Height)
                from x in Enumerable.Range(region.X, region.Width)
                select firstPixel + (y * bytesPerRow) + (x * 4)];
            int Mean(int channel) => (int)pixels.Average(pixel => dump[pixel + channel]);
            return new Color(Mean(2), Mean(1), Mean(0));
        })];
    }

    public void Dispose()
    {
        server.Terminate();
        server.WaitForExit();
        server.Dispose();
        folder.Dispose();
    }

    private static bool IsInstalled(string program) =>
        (Environment.GetEnvironmentVariable("PATH") ?? "").Split(':').Any(path => File.Exists(Path.Combine(path, program)));
}

/// <summary>A test that needs a <see cref="VirtualScreen"/>, and is skipped on systems that have none.</summary>
public sealed class WindowFactAttribute : FactAttribute
{
    public WindowFactAttribute() => Skip = VirtualScreen.IsAvailable ? null : "This machine lacks Xvfb or xdotool.";
}
