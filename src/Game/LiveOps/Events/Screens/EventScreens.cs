namespace Greenstack.Game;

/// <summary>
/// Opens the screens that events bring up by themselves, one at a time and only while the player is busy with nothing
/// else. The screens can't do the waiting, since none exists before it is shown.
/// </summary>
public sealed class EventScreens : Singleton<EventScreens>
{
    /// <summary>A window may stay open for days, so the start of an event is looked out for between resumes too.</summary>
    private const float SecondsBetweenLooks = 5;

    private Routine? invitation;
    private Routine? offer;
    private Routine? ending;

    /// <summary>The rewards screen has led to the next cash goal since the player arrived here.</summary>
    public bool HasScrolledToNextEarn { get; set; }

    /// <summary>Invites to the event that is announced or open, once in each of the two phases.</summary>
    public void CheckToShowInvitation()
    {
        invitation?.Stop();
        invitation = When(static () => QuietMoment.IsForInvitation, PopupEventBegin.ShowInterstitial);
    }

    public void CheckToShowOffer()
    {
        offer?.Stop();
        offer = When(static () => QuietMoment.IsForInvitation, PopupEventOffer.ShowInterstitial);
    }

    /// <summary>The end of one event comes before the invitation to the next.</summary>
    public void ShowEndWhenQuiet(EventState record)
    {
        invitation?.Stop();
        ending?.Stop();
        ending = When(static () => QuietMoment.IsNow, () =>
        {
            if (record is { HasCollectedRewards: false, EventSetting: not null })
                PopupController?.Get<PopupEventEnd>().ShowForEvent(record);
        });
    }

    protected override void OnStart()
    {
        Listen(GameEvents.OnLocationChanged, OnLocationChanged);
        CheckToShowInvitation();
        CheckToShowOffer();
        CallRepeatedly(SecondsBetweenLooks, SecondsBetweenLooks, LookOut);
    }

    protected override void OnApplicationPause(bool paused)
    {
        if (paused)
            return;
        CheckToShowInvitation();
        CheckToShowOffer();
    }

    private static IEnumerator<Wait> RunWhen(Func<bool> isQuiet, Action open)
    {
        yield return Wait.NextFrame;
        yield return Wait.Until(isQuiet);
        open();
    }

    private static void LookOut()
    {
        if (QuietMoment.IsForInvitation)
            PopupEventBegin.ShowInterstitial();
    }

    private Routine When(Func<bool> isQuiet, Action open) => StartRoutine(RunWhen(isQuiet, open));

    private void OnLocationChanged()
    {
        HasScrolledToNextEarn = false;
        CheckToShowOffer();
    }
}
