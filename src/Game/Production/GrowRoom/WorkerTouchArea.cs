namespace Greenstack.Game;

/// <summary>A place where a touch helps the workers. Touches that follow each other too quickly are ignored.</summary>
public abstract class WorkerTouchArea : TouchableObject
{
    private const float KnockVolume = 0.4f;

    private double lastTouchTime = double.NegativeInfinity;

    /// <summary>Seconds since the last touch that counted.</summary>
    public double TimeSinceTouch => Clock - lastTouchTime;

    protected abstract double Clock { get; }

    public sealed override void TouchStarted(Touch touch)
    {
        if (TimeSinceTouch < 1.0 / DefaultSettings.GrowRoomMaxTouchesPerSecond)
            return;
        lastTouchTime = Clock;
        Help();
    }

    /// <summary>The soft sound for a touch that has none of its own.</summary>
    protected static void Knock() => SoundPlayer.Current.Play("Pop-In", KnockVolume);

    protected abstract void Help();
}
