namespace Greenstack.Services;

/// <summary>How the tournament endpoints misbehave when a tester asks for it.</summary>
public enum TournamentFault
{
    None,
    Refuse,
    Ban,
    TimeOut,
}
