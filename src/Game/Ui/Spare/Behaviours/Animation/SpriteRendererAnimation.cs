/*
 * Steps a sprite renderer through its frames on a scaled or real clock. OnStart finds the renderer
 * and sets the first deadline in mUpdate; OnUpdate draws once Now reaches it, then sets the next
 * from the present time. Play, Pause, Resume and Reset only change the state that OnUpdate reads.
 */
namespace Greenstack.Game;

/// <summary>A flip-book on its object's sprite renderer. One that repeats turns back just before its last frame.</summary>
public sealed class SpriteRendererAnimation : Component
{
    public Sprite[] frames = [];
    public float framerate = 20;
    public bool playOnStart = true;
    public bool repeat = true;
    public bool ignoreTimeScale = true;

    /// <summary>Hides it while it is paused, too.</summary>
    public bool hideWhenFinished = true;

    private SpriteRenderer? mRenderer;
    private int mIndex;
    private double mUpdate;
    private bool mIsPaused;

    private double Now => ignoreTimeScale ? FrameTime.RealNow : FrameTime.Now;

    public void Play()
    {
        mIsPaused = false;
        mIndex = 0;
    }

    public void Reset() => mIndex = 0;

    public void Resume() => mIsPaused = false;

    public void Pause() => mIsPaused = true;

    protected override void OnStart()
    {
        mRenderer = Owner.Find<SpriteRenderer>();
        if (mRenderer is null)
            Log.Warning("SpriteRenderer not found for SpriteRendererAnimation");
        if (framerate > 0)
            mUpdate = Now + (1 / framerate);
        // Overrides any Play or Pause that was called before the start.
        mIsPaused = !playOnStart;
    }

    protected override void OnUpdate()
    {
        if (mIsPaused && hideWhenFinished)
            mRenderer?.Enabled = false;
        if (mIsPaused || framerate == 0 || frames.Length == 0 || Now < mUpdate)
            return;

        if (framerate > 0)
            mIndex++;
        // With five frames, index 4 turns into 0 when repeating. Otherwise it stays 4 and is still
        // drawn below, and the pause takes effect from the next update.
        if (mIndex >= frames.Length - 1)
            (mIndex, mIsPaused) = repeat ? (0, false) : (frames.Length - 1, true);
        mUpdate = Now + (1 / Math.Abs(framerate));
        mRenderer?.Enabled = true;
        mRenderer?.Sprite = frames[mIndex];
    }
}
