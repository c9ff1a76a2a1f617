namespace Greenstack.Desktop;

/// <summary>
/// Notices that the computer has slept. The window stays as it is meanwhile, and on most systems the steady clock
/// stands still, so only the calendar clock shows the gap.
/// </summary>
internal sealed class SleepWatch
{
    private static readonly TimeSpan ShortestSleep = TimeSpan.FromSeconds(10);

    private DateTime? lastLook;

    /// <summary>Asked once in every turn of the loop.</summary>
    public bool HasSlept(DateTime utcNow)
    {
        bool hasSlept = utcNow - lastLook > ShortestSleep;
        lastLook = utcNow;
        return hasSlept;
    }
}
