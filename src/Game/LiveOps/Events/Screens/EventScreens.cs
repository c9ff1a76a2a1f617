namespace Greenstack.Game;

/// <summary>
/// Opens the screens that events bring up by themselves, one at a time and only while the player is busy with nothing
/// else. The screens can't do the waiting, since none exists before it is shown.
/// </summary>
public sealed class EventScreens : Singleton<EventScreens>
{
    /// <summary>A window may stay open for days, so the start of an event is looked out for between resumes too.</summary>
    private const float SecondsBetweenLooks = 5;

    /// <summary>What waits for its turn, by the operation that opens it.</summary>
    private readonly Dictionary<Action, Routine> invitations = [];

    private Routine? ending;

    /// <summary>The rewards screen has led to the next cash goal since the player arrived here.</summary>
    public bool HasScrolledToNextEarn { get; set; }

    /// <summary>Asking again for what waits already starts its wait anew.</summary>
    public void InviteWhen(Func<bool> isTime, Action open)
    {
        invitations.GetValueOrDefault(open)?.Stop();
        invitations[open] = When(isTime, open);
    }

    /// <summary>The end of one event comes before the invitation to the next.</summary>
    public void ShowEndWhenQuiet(EventState record)
    {
        invitations.GetValueOrDefault(PopupEventBegin.ShowInterstitial)?.Stop();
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
        PopupEventBegin.CheckToShowInterstitial();
        PopupEventOffer.CheckToShowInterstitial();
        CallRepeatedly(SecondsBetweenLooks, SecondsBetweenLooks, LookOut);
    }

    protected override void OnApplicationPause(bool paused)
    {
        if (paused)
            return;
        PopupEventBegin.CheckToShowInterstitial();
        PopupEventOffer.CheckToShowInterstitial();
    }

    private static IEnumerator<Wait> RunWhen(Func<bool> isTime, Action open)
    {
        yield return Wait.NextFrame;
        yield return Wait.Until(isTime);
        open();
    }

    private static void LookOut()
    {
        if (QuietMoment.IsForInvitation)
            PopupEventBegin.ShowInterstitial();
    }

    private Routine When(Func<bool> isTime, Action open) => StartRoutine(RunWhen(isTime, open));

    private void OnLocationChanged()
    {
        HasScrolledToNextEarn = false;
        PopupEventOffer.CheckToShowInterstitial();
    }
}
