/*
 * Plugs the social features into the game through the hooks of FeatureSetup. ManagerRoot takes the
 * managers from here, PlayScene calls AddToHud and then AddToPlayScene while it builds, and
 * CheatRows offers buttons that open social popups directly.
 */
namespace Greenstack.Game;

/// <summary>Sign-ins, friends, links, news and reminders.</summary>
public sealed class SocialSetup : FeatureSetup
{
    private const int FriendsRank = 1;
    private const int NewsRank = 2;

    public override Component[] Managers()
    {
        // Both services are provided before the managers below are constructed, so they are
        // already in place when those constructors run.
        World.Provide<IBackendIdentity>(new SignInIdentity());
        World.Provide<ISignInDialog>(new SignInDialog());
        return
        [
            new FirebaseManager(),
            new FirebaseMessagingController(),
            new FacebookManager(),
            new GooglePlayGamesManager(),
            new LinkActionManager(),
            new RealtimeDatabaseManager(),
            new DynamicLinkManager(),
            new SessionStartManager(),
            new FriendStateManager(),
            new InviteManager(),
            new NewsManager(),
            new NotificationManager(),
        ];
    }

    public override void AddToHud(HUDController hud)
    {
        // Puts the button into the sidebar at once and returns it, so that the caller can go on to
        // name it or attach a component.
        SideButton Add(string symbol, int rank, Action onClick, Func<bool> hasNews)
        {
            var button = new SideButton(RoundButton.Violet, symbol, onClick, hasNews) { Rank = rank };
            hud.Ledge.Sidebar.toggleSideObject(button, enable: true);
            return button;
        }

        // One object does both jobs: it supplies the button's click and news callbacks, and is
        // attached to that same button as a component.
        var news = new NewsButton();
        Add("icons/friends", FriendsRank, SocialButtonController.OnClicked, SocialButtonController.HasNews).Named("Friends");
        Add("icons/news", NewsRank, news.ShowNews, news.HasNews).Named("News").With(news);
    }

    public override void AddToPlayScene(SceneObject scene)
    {
        scene.AddChildWith(new EconomyTrackingManager());
        scene.AddChildWith(new FormerSaveOffer());
        scene.AddChildWith(new PrivacyAgreementCheck());
    }

    /// <summary>
    /// The popup controller is looked up when a button is pressed, not when the rows are built.
    /// </summary>
    public override Cheat[][] CheatRows() =>
    [
        [
            new("Consent", () => PopupController.Required.Create<PopupPrivacyAgreement>()),
            new("Connection", () => PopupController.Required.Create<PopupInternetConnection>()),
            new("Ask to ring", () => PopupController.Required.Create<PopupPnPrompt>()),
            new("Achievements", GooglePlayGamesManager.ShowAchievementsUI),
        ],
    ];
}
