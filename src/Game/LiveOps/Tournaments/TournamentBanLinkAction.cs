/*
 * Turns a link into a call on TournamentEventManager, and is ready only while both the game state
 * and that manager exist.
 */
namespace Greenstack.Game;

/// <summary>Lets the backend ban the player from tournaments, or lift the ban.</summary>
public sealed class TournamentBanLinkAction : BaseLinkAction
{
    public override string[] ActionIds => ["tournamentBan"];

    public override bool ReadyToProcess => GameStateOrNull is not null && TournamentEventManager.InstanceOrNull is not null;

    public override void Process(string url, IReadOnlyDictionary<string, string> linkParams, string source)
    {
        if (!linkParams.TryGetValue("assign", out string? assign))
            return;
        // Any other value, even an empty one, lifts the ban; a link without the parameter changes
        // nothing.
        if (assign is "1" or "t")
            TournamentEventManager.Instance.OnPlayerBanned();
        else
            TournamentEventManager.Instance.LiftBan();
    }
}
