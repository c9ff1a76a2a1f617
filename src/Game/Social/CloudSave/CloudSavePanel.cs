/*
 * Lets the player connect, search for or disconnect a cloud save through Facebook or Google Play
 * Games. The connection isn't stored here: IsConnected is worked out from the two managers' user
 * IDs each time, and the row colour, the badge and the two button rows follow it through
 * callbacks. Poll keeps the description in step, and the search itself is left to the action
 * passed to the constructor.
 */
namespace Greenstack.Game;

/// <summary>
/// The settings' box for the cloud save: either two ways to connect, or buttons to open the save and to disconnect.
/// </summary>
public sealed class CloudSavePanel : Panel
{
    private readonly UILocSheet CloudSaveDescription = new(null, TextStyles.Small) { Align = TextAlign.Left, Wrap = true };
    /// <summary>
    /// The service last described, or "" for no connection. It starts as null, which differs from
    /// both, so the first Poll sets the text.
    /// </summary>
    private string? describedAs;

    public CloudSavePanel(Action findSave)
    {
        Gap = 10;
        Padding = new Edges(11, 14, 11, 16);
        LookSource = static () => IsConnected ? RowDone : Row;

        var playGames = new TextButton(Tone.Blue, null, GooglePlayGamesConnectClicked, "ui/sym-gamepad") { TextSize = 17 };
        // The caption is the service's name, set directly instead of by a text key.
        playGames.Name = playGames.Caption.text = PopupTestSignIn.NameOf(SignInService.PlayGames);
        Image emblem = new Image(RoundButton.Gift).Wide(46).Holding(
            new Icon("ui/sym-cloud", 27).Pin(Anchor.Center, 0, -2),
            new Icon("ui/badge-check", 22).CenterAt(39, 38).ShownWhen(static () => IsConnected));
        Column words = new Column { Gap = 3, Justify = Alignment.Center }.Holding(
            new UILocSheet("popup-cloud-title", TextStyles.Name) { Align = TextAlign.Left }, CloudSaveDescription);

        // The two button rows have opposite conditions, so one of them shows at a time.
        this.Holding(
            new Row { Gap = 11 }.Holding(emblem, words.Flexible()),
            new Row { Gap = 10 }.ShownWhen(static () => !IsConnected).Holding(
                playGames.Tall(52).Flexible(5),
                new FacebookButton().Tall(52).Flexible(6)),
            new Row { Gap = 10 }.ShownWhen(static () => IsConnected).Holding(
                new TextButton(Tone.Green, "popup-settings-find-save", findSave, "ui/sym-search") { TextSize = 17 }
                    .Tall(52).Flexible(),
                new TextButton(Tone.Red, "popup-settings-disconnect", Disconnect) { TextSize = 17 }.Tall(52).Flexible()));
    }

    private static bool HasFacebook => !string.IsNullOrEmpty(FacebookManager.UserId);

    /// <summary>
    /// Either service is enough. After Facebook is disconnected, the panel stays connected if Play
    /// Games still has a user ID.
    /// </summary>
    private static bool IsConnected => HasFacebook || !string.IsNullOrEmpty(GooglePlayGamesManager.UserId);

    public static void GooglePlayGamesConnectClicked() => GooglePlayGamesManager.Login(
        () => OverlayMessageManager.Say("google-connected"), () => OverlayMessageManager.Say("google-failed"));

    protected override void Poll()
    {
        base.Poll();
        string service = PopupTestSignIn.NameOf(HasFacebook ? SignInService.Facebook : SignInService.PlayGames);
        string description = IsConnected ? service : "";
        // The name is compared, not just whether there is a connection, so a change from Facebook
        // to Play Games also updates the text.
        if (description == describedAs)
            return;
        describedAs = description;
        CloudSaveDescription.SetText(IsConnected ? "popup-settings-connected" : "popup-connectToSave-GP", service);
    }

    /// <summary>If both are connected, Facebook is the one that is shown, and is disconnected first.</summary>
    private static void Disconnect()
    {
        if (HasFacebook)
            FacebookManager.Instance.Logout();
        else
            GooglePlayGamesManager.Unlink();
    }
}
