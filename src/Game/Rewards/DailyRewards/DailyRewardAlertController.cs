namespace Greenstack.Game;

/// <summary>Keeps a banner up while a daily gift waits. After a visit to the calendar it rests for a while.</summary>
public sealed class DailyRewardAlertController : Singleton<DailyRewardAlertController>
{
    private const float _waitUntilShowupAlertAgain = 180;

    private float secondsSinceClick;

    public AlertPreset? Alert { get; private set; }

    public void CheckAlert()
    {
        if (AlertBannerController.Instance is not { } banners)
            return;
        if (PopupDailyRewards.checkForReward() && !LocationState.IsEventLocation)
        {
            Alert = Alert.OrNull() ?? CreateAlert(banners);
        }
        else if (Alert is not null)
        {
            banners.RemoveFromStack(Alert);
            Alert = null;
        }
    }

    protected override void OnStart()
    {
        Listen(GameEvents.OnLocationChanged, CheckAlert);
        CheckAlert();
    }

    protected override void OnUpdate()
    {
        if (secondsSinceClick < _waitUntilShowupAlertAgain)
            secondsSinceClick += (float)FrameTime.Delta;
        else
            CheckAlert();
    }

    private AlertPreset CreateAlert(AlertBannerController banners)
    {
        Sprite calendar = SpriteCatalog.Current.Get("icons/calendar");
        AlertPreset alert = banners.createAlert(eAlertSize.LITTLE, eAlertLevel.MEDIUM, calendar, OnAlertClicked);
        var day = new UILabel(TextStyles.OnPaper(13, FontWeight.Bold)) { text = $"{GameState.GetDailyRewardIndex}" };
        alert.AlertIcon.AddChild(day.Pin(Anchor.Center, 0, 5.5f));
        return alert;
    }

    private void OnAlertClicked(AlertPreset alert)
    {
        secondsSinceClick = 0;
        PopupController?.Create<PopupDailyRewards>();
    }
}
