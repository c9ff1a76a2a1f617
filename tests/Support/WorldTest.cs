/*
 * Gives every test instance its own world with a recording log, and steps that world in fixed
 * frames.
 */
namespace Greenstack.Tests;

/// <summary>Base of tests that need an empty world.</summary>
public abstract class WorldTest : IDisposable
{
    public const double FrameSeconds = 1.0 / 60;

    protected WorldTest() => World.Provide<ILogSink>(Logged);

    protected World World { get; } = new();

    protected RecordingLog Logged { get; } = new();

    public void Dispose()
    {
        World.Dispose();
        GC.SuppressFinalize(this);
    }

    protected void Step(int frames = 1)
    {
        for (int i = 0; i < frames; i++)
            World.Step(FrameSeconds);
    }

    /// <summary>
    /// A part of a frame counts as a whole one: 0.02 s is 1.2 frames, so 2 steps.
    /// </summary>
    protected void Advance(double seconds) => Step((int)Math.Ceiling(seconds / FrameSeconds));
}
