namespace Greenstack.Desktop;

/// <summary>
/// Notices that the computer has slept. The window doesn't change meanwhile, and on most systems the steady clock stands
/// still, so only the calendar clock shows the gap.
/// </summary>
internal sealed class SleepWatch
{
    private static readonly TimeSpan ShortestSleep = TimeSpan.FromSeconds(10);

    private DateTime? lastLook;

    /// <summary>Must be asked once in every turn of the loop.</summary>
    public bool HasSlept(DateTime utcNow)
    {
        bool hasSlept = utcNow - lastLook > ShortestSleep;
        lastLook = utcNow;
        return hasSlept;
    }
}
