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

        Assert.Equal(
            "Full Full Aside Hidden Hidden Away Aside Hidden",
            string.Join(' ', looks.Select(look => watch.Look(look.Flags, look.Now))));
    }

    [Fact]
    public void AMaximisedWindowComesBackMaximisedOverItsOwnSize()
    {
        using var folder = new TempFolder();
        var own = new Rectangle(100, 50, 600, 900);
        var memory = new WindowMemory(folder.File("window"));
        memory.Watch(own, false, 0);
        memory.Watch(own, false, 1);
        memory.Watch(Display, false, 2);
        memory.Watch(Display, true, 2.1);
        memory.Watch(Display, true, 3);

        Assert.Equal((own, true), new WindowMemory(folder.File("window")).Recall([Display]));
    }

    [Theory]
    [InlineData("""{"X": 1800, "Y": -40, "Width": 540, "Height": 2000}""", true)]
    [InlineData("""{"X": 2500, "Y": 0, "Width": 540, "Height": 960}""", false)]
    [InlineData("""{"X": 0, "Y": 0, "Width": -5, "Height": 960}""", false)]
    [InlineData("cut", false)]
    public void AWindowNeverComesBackWhereNobodyCanReachIt(string kept, bool isUsed)
    {
        using var folder = new TempFolder();
        File.WriteAllText(folder.File("window"), kept);

        Rectangle? bounds = new WindowMemory(folder.File("window")).Recall([Display])?.Bounds;

        Assert.Equal(isUsed ? new Rectangle(1380, 0, 540, 1080) : null, bounds);
    }
}
