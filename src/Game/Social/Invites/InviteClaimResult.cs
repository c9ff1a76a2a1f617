namespace Greenstack.Game;

/// <summary>The result of claiming an invite code.</summary>
/// <param name="Message">For the player, and safe to show.</param>
/// <param name="Friend">The new friend; null if the claim failed.</param>
/// <param name="WasReferral">Whether the backend counts the code's owner as the one who brought this player in.</param>
public sealed record InviteClaimResult(string Message, FriendState? Friend = null, bool WasReferral = false)
{
    public bool WasAdded => Friend is not null;

    public bool WasError => !WasAdded;

    /// <summary>
    /// A new friend gets a screen, a failure only a brief message. Unless the player is waiting for it among the friends, the
    /// screen mustn't interrupt.
    /// </summary>
    public void Announce()
    {
        if (WasError)
            OverlayMessageManager.Instance?.Show(Message);
        else if (PopupController.Visible<PopupSocial>() is not null)
            ShowFriend();
        else
            CoroutineManager.Spawn(Routine.Delay(Wait.Until(static () => QuietMoment.IsNow), ShowFriend));
    }

    private void ShowFriend() => PopupMessage.Show(Language.Lookup("friend_added_title"), Message);
}
