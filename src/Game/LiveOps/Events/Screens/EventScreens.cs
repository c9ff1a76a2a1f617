namespace Greenstack.Game;

/// <summary>
/// Opens the screens that events show on their own, one at a time and only while the player isn't busy. The screens can't do the
/// waiting themselves, since none exists before it is shown.
/// </summary>
public sealed class EventScreens : Singleton<EventScreens>
{
    /// <summary>A window may stay open for days, so this looks for the start of an event between resumes too.</summary>
    private const float SecondsBetweenLooks = 5;

    /// <summary>What is waiting for its turn, by the operation that opens it.</summary>
    private readonly Dictionary<Action, Routine> invitations = [];

    private Routine? ending;

    /// <summary>Since the player arrived here, the rewards screen has already scrolled to the next cash goal.</summary>
    public bool HasScrolledToNextEarn { get; set; }

    /// <summary>If this is already waiting, its wait starts over.</summary>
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
