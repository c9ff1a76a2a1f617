/*
 * Checks how the program treats its window: AttentionWatch turns window flags and a time into a
 * degree of attention, and WindowMemory brings a window back where it was. WindowMemory is given
 * places with Watch, and a second instance on the same file then recalls them, so what is checked
 * has been through the disk. Times are passed in as plain seconds, so nothing here waits.
 */
using Greenstack.Desktop;
using Microsoft.Xna.Framework;

namespace Greenstack.Tests;

public sealed class WindowHabitTests
{
    private static readonly Rectangle Display = new(0, 0, 1920, 1080);

    [Fact]
    public void AMinimisedWindowPlaysOnForThreeMinutesCountedAnewEachTime()
    {
        var watch = new AttentionWatch();
        (uint Flags, double Now)[] looks =
        [
            (Sdl.KeyboardFlag, 0), (Sdl.PointerFlag, 1), (0, 2), (Sdl.MinimisedFlag, 10), (Sdl.MinimisedFlag, 189),
            (Sdl.MinimisedFlag, 191), (0, 200), (Sdl.MinimisedFlag, 201),
        ];

        // Minimised at 10, the window is still Hidden after 179 seconds and Away after 181. The
        // look at 200 ends that spell, so 201 starts a new one and gives Hidden again.
        Assert.Equal(
            "Full Full Aside Hidden Hidden Away Aside Hidden",
            string.Join(' ', looks.Select(look => watch.Look(look.Flags, look.Now))));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // Some desktops make SDL forget it.
    public void AMaximisedWindowComesBackMaximisedOverItsOwnPlace(bool saysSo)
    {
        using var folder = new TempFolder();
        var own = new WindowPlace(new Point(100, 50), new Point(5, 29), new Point(600, 900));
        // Title bar and content fill the display exactly: 24 + 1056 = 1080.
        var full = new WindowPlace(Point.Zero, new Point(0, 24), new Point(1920, 1056));
        var memory = new WindowMemory(folder.File("window"));
        _ = memory.Recall([Display]);
        memory.Watch(own, 0);
        // Seen unchanged a second later, the place counts as settled and is kept.
        memory.Watch(own, 1);
        // The full size arrives a moment before the flag does, and must not replace the window's
        // own place in between.
        memory.Watch(full, 2);
        memory.Watch(full with { IsMaximised = saysSo }, 2.1);
        memory.Watch(full with { IsMaximised = saysSo }, 3);

        // Recall gives the own place with the flag added, so that leaving the maximised state has
        // somewhere to return to.
        Assert.Equal(own with { IsMaximised = true }, new WindowMemory(folder.File("window")).Recall([Display]));
    }

    /// <summary>
    /// In the second case the window is only moved: 1375 + 5 + 540 = 1920. In the third, 30 + 1060
    /// is more than 1080, so no move can help and the first window's place is used: 992 high, 558
    /// wide and centred at (1920 - 558) / 2 = 681. A negative width leads there too.
    /// </summary>
    [Theory]
    [InlineData(100, 150, 540, 880, 100, 150, 540, 880)] // It fits to the pixel.
    [InlineData(1800, -40, 540, 880, 1375, 0, 540, 880)] // It hung over the edge.
    [InlineData(100, 50, 540, 1060, 681, 44, 558, 992)] // Its title bar would no longer be on the display,
    [InlineData(2500, 0, 540, 880, 681, 44, 558, 992)] // nor any of it.
    [InlineData(0, 0, -5, 960, 681, 44, 558, 992)]
    public void AWindowComesBackWithItsTitleBarAndItsFootOnTheDisplay(
        int left, int top, int width, int height, int newLeft, int newTop, int newWidth, int newHeight)
    {
        using var folder = new TempFolder();
        var place = new WindowPlace(new Point(left, top), new Point(5, 30), new Point(width, height));
        var memory = new WindowMemory(folder.File("window"));
        memory.Watch(place, 0);
        memory.Watch(place, 1);

        WindowPlace back = new WindowMemory(folder.File("window")).Recall([Display]);

        Assert.Equal((new Point(newLeft, newTop), new Point(newWidth, newHeight)), (back.Corner, back.Size));
    }

    [Fact]
    public void AnUnreadablePlaceIsForgotten()
    {
        using var folder = new TempFolder();
        File.WriteAllText(folder.File("window"), "cut");

        // The text can't be read as a place, so the result is the same as for a first start.
        Assert.Equal(ViewFit.FirstWindow(Display), new WindowMemory(folder.File("window")).Recall([Display]).Inside);
    }
}
