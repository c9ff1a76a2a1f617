namespace Greenstack.Game;

/// <summary>Lets only one offer open by itself per session, whichever comes first.</summary>
public sealed class UnaskedOffers
{
    private int? usedSession;

    /// <summary>The player's own prizes, and the news of events and tournaments, come before anything that costs money.</summary>
    public static bool AreWelcome => QuietMoment.IsForInvitation
        && EventManager.Instance.EventWithUncollectedRewards is null
        && TournamentEventManager.Instance.TournamentWithUncollectedRewards is null
        && PopupEventBegin.EventToShowInterstitialFor is null
        && TournamentEventManager.Instance.ActiveTournamentState is not { HasSeenTournamentStartedInterstitial: false };

    public static bool TryTakeTurn()
    {
        UnaskedOffers turns = World.Shared<UnaskedOffers>();
        int session = LiveState.Required.SessionCount;
        if (turns.usedSession == session)
            return false;
        turns.usedSession = session;
        return true;
    }
}
