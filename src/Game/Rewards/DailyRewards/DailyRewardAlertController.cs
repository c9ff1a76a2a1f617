/*
 * Keeps the banner for the daily gift in step with the calendar. The start and each change of
 * location check at once; the update counts up to 180 seconds and from then on checks in every
 * frame. A click on the banner sets the count back to 0 and opens the calendar popup.
 */
namespace Greenstack.Game;

/// <summary>Keeps a banner up while a daily gift waits. After a visit to the calendar it stays away for a while.</summary>
public sealed class DailyRewardAlertController : Singleton<DailyRewardAlertController>
{
    private const float _waitUntilShowupAlertAgain = 180;

    private float secondsSinceClick;

    public AlertPreset? Alert => Banner.Alert;

    private BannerSlot Banner =>
        field ??= new(static () => SpriteCatalog.Current.Get("icons/calendar"), OnAlertClicked) { OnCreated = Prepare };

    public void CheckAlert() => Banner.Keep(DailyRewardCalendar.HasTimerExpired && !LocationState.IsEventLocation);

    protected override void OnStart()
    {
        Listen(GameEvents.OnLocationChanged, CheckAlert);
        CheckAlert();
    }

    protected override void OnUpdate()
    {
        // The count stops growing once it reaches the limit, so the checks go on until the next
        // click.
        if (secondsSinceClick < _waitUntilShowupAlertAgain)
            secondsSinceClick += (float)FrameTime.Delta;
        else
            CheckAlert();
    }

    private static void Prepare(AlertPreset alert)
    {
        var day = new UILabel(TextStyles.OnPaper(13, FontWeight.Bold)) { text = $"{GameState.GetDailyRewardIndex}" };
        alert.AlertIcon.AddChild(day.Pin(Anchor.Center, 0, 5.5f));
    }

    private void OnAlertClicked(AlertPreset alert)
    {
        secondsSinceClick = 0;
        PopupController?.Create<PopupDailyRewards>();
    }
}
