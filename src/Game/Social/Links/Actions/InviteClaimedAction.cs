/*
 * Adds one to the referral count, requests a save and tells the player who claimed the code.
 */
namespace Greenstack.Game;

/// <summary>Somebody has claimed the player's code, which counts towards the referral crates.</summary>
public sealed class InviteClaimedAction : BaseLinkAction
{
    public override string[] ActionIds => ["inviteClaimed"];

    public override bool ReadyToProcess => IsQuietMoment;

    public override void Process(string url, IReadOnlyDictionary<string, string> linkParams, string source)
    {
        string friendName = OutsideText.Name(linkParams.GetValueOrDefault("friendName"));
        // Each processed link counts once, whether or not it names a friend; the name only serves
        // the message.
        GameState.TotalReferralCount++;
        GameStateSaveManager.Instance.RequestSave();
        PopupMessage.Show(
            Language.Lookup("invite-claimed-title"), Language.Lookup("invite-claimed-message").Replace("{0}", friendName));
    }
}
