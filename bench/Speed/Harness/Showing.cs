using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;

namespace Greenstack.Bench;

/// <summary>A window that shows a world's frames as the real program does.</summary>
internal sealed class Showing : IDisposable
{
    private const double Frame = 1.0 / 60;

    private readonly EmptyWindow window = EmptyWindow.Open();
    private readonly ViewPainter painter;
    private readonly ViewFit fit;
    private readonly DrawList picture = new();

    public Showing()
    {
        painter = new ViewPainter(Device);
        fit = new ViewFit(Device.Viewport.Width, Device.Viewport.Height);
    }

    private GraphicsDevice Device => window.GraphicsDevice;

    /// <summary>Returns the milliseconds that the frame took.</summary>
    /// <param name="input">What the player does at its start.</param>
    public double Step(World world, Action? input = null)
    {
        long start = Stopwatch.GetTimestamp();
        input?.Invoke();
        world.Step(Frame, picture);
        painter.Paint(picture, fit);
        Device.Present();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>
    /// Plays on, no faster than the real program, until all pictures are there. Returns the longest frame's processor time.
    /// </summary>
    public double StepUntilWhole(World world, Action? input = null)
    {
        double longest = 0;
        do
        {
            double start = Timing.ThreadMilliseconds;
            double length = Step(world, input);
            longest = Math.Max(longest, Timing.ThreadMilliseconds - start);
            input = null;
            Thread.Sleep(TimeSpan.FromMilliseconds(Math.Max(0, (Frame * 1000) - length)));
        }
        while (picture.LateSprites > 0 || SpriteCatalog.Current.IsLoading);
        return longest;
    }

    public void Dispose()
    {
        painter.Dispose();
        window.Dispose();
    }
}
