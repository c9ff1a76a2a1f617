namespace Greenstack.Game;

/// <summary>How the claim of an invite code ended.</summary>
/// <param name="Message">For the player, safe to show.</param>
/// <param name="Friend">The new friend; null when the claim failed.</param>
/// <param name="WasReferral">The backend counts the code's owner as the one who brought this player.</param>
public sealed record InviteClaimResult(string Message, FriendState? Friend = null, bool WasReferral = false)
{
    public bool WasAdded => Friend is not null;

    public bool WasError => !WasAdded;

    /// <summary>A new friend gets a screen, a failure a passing message.</summary>
    public void Announce()
    {
        if (!WasError)
            PopupMessage.Show(Language.Lookup("friend_added_title"), Message);
        else if (Message.Length > 0)
            OverlayMessageManager.Instance?.Show(Message);
    }
}
