namespace Greenstack.Game;

/// <summary>Sign-ins, friends, links, news and reminders.</summary>
public sealed class SocialSetup : FeatureSetup
{
    private const int FriendsRank = 1;
    private const int NewsRank = 2;

    public override Component[] Managers()
    {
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
        var friends = new SideButton(RoundButton.Violet, "icons/friends", SocialButtonController.OnClicked, SocialButtonController.HasNews)
        {
            Name = "Friends",
            Rank = FriendsRank,
        };
        var news = new NewsButton();
        hud.Ledge.Sidebar.toggleSideObject(friends, enable: true);
        hud.Ledge.Sidebar.toggleSideObject(
            new SideButton(RoundButton.Violet, "icons/news", news.ShowNews, news.HasNews) { Name = "News", Rank = NewsRank }.With(news),
            enable: true);
    }

    public override void AddToPlayScene(SceneObject scene)
    {
        scene.AddChildWith(new EconomyTrackingManager());
        scene.AddChildWith(new PrivacyAgreementCheck());
    }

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
