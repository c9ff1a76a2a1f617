namespace Greenstack.Game;

/// <summary>The result of claiming an invite code.</summary>
/// <param name="Message">For the player, and safe to show.</param>
/// <param name="Friend">The new friend; null if the claim failed.</param>
/// <param name="WasReferral">Whether the backend counts the code's owner as the one who brought this player in.</param>
public sealed record InviteClaimResult(string Message, FriendState? Friend = null, bool WasReferral = false)
{
    public bool WasAdded => Friend is not null;

    public bool WasError => !WasAdded;

    /// <summary>A new friend gets a screen, a failure only a brief message.</summary>
    public void Announce()
    {
        if (!WasError)
            PopupMessage.Show(Language.Lookup("friend_added_title"), Message);
        else if (Message.Length > 0)
            OverlayMessageManager.Instance?.Show(Message);
    }
}
