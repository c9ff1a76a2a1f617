/*
 * The button and the input field's own submit both lead to OnCodeSubmit, which passes the code to
 * InviteManager and closes the popup without waiting for the reply. Callers open it through
 * ShowInvitePopup, which also prepares the field.
 */
namespace Greenstack.Game;

/// <summary>Takes a friend's invite code.</summary>
public sealed class PopupAddFriend : BasePopup
{
    private const int LongestCode = 24;

    private readonly InputField inputField = InputField.Prominent(LongestCode);

    /// <summary>The code that was last submitted.</summary>
    public string PlayerCode { get; private set; } = "";

    public void ShowInvitePopup()
    {
        Show();
        // Removes what was typed at an earlier opening.
        inputField.Text = "";
        inputField.Select();
    }

    public void OnCodeSubmit()
    {
        // Checked before anything is sent. At the limit the popup stays open with the typed code,
        // and PlayerCode keeps its former value.
        if (FriendStateManager.Instance.FriendCount >= DefaultSettings.MaxFriends)
        {
            OverlayMessageManager.Say("om-tooPopular");
            return;
        }

        // The invariant form gives the same capitals in every language setting; Turkish rules
        // would turn "i" into a dotted capital.
        PlayerCode = inputField.Text.ToUpperInvariant();
        // The callback uses nothing of this popup, so the result can still be announced after it
        // has closed.
        InviteManager.Instance.ClaimInviteCode(PlayerCode, "FriendCode", static result => result.Announce());
        Hide();
    }

    protected override Widget Build()
    {
        inputField.InCapitals = true;
        inputField.Submitted += _ => OnCodeSubmit();
        return NoticeParts.Window("popup-add-friend-title").Holding(
            new Stage().Tall(150).Holding(
                new Image("people/manager-08-bust").Tall(134).At(84, 148, Anchor.Bottom),
                new Image(RoundButton.Green).Wide(52).Pin(Anchor.Center, 0, 10)
                    .Holding(new Icon("ui/sym-plus", 30).Pin(Anchor.Center, 0, -2)),
                new Image("people/manager-01-bust") { Scale = new Vector2(-1, 1) }.Tall(134).At(288, 148, Anchor.Bottom)),
            new UILocSheet("popup-add-friend-prompt", NoticeParts.Prompt),
            inputField,
            NoticeParts.Foot(new TextButton(Tone.Green, "popup-social-add", OnCodeSubmit)));
    }
}
