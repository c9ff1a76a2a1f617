namespace Greenstack.Game;

/// <summary>One of the game's pages on a social network. The first visit may pay gems.</summary>
public sealed class SocialPage
{
    private readonly Func<DefaultSettings, (bool IsShown, bool IsRewarded, string Url)> design;
    private readonly VisitedFlag visited;

    private SocialPage(string name, string symbol, VisitedFlag visited, Func<DefaultSettings, (bool, bool, string)> design)
    {
        Name = name;
        Symbol = symbol;
        this.visited = visited;
        this.design = design;
    }

    private delegate ref bool VisitedFlag(GameState state);

    public static IReadOnlyList<SocialPage> All { get; } =
    [
        new("Facebook", "ui/sym-news", state => ref state.HasClickedFbSocial,
            design => (design.ShowFBSocial, design.ShowFBSocialReward, design.FacebookPageUrl)),
        new("Twitter", "ui/sym-chat", state => ref state.HasClickedTwSocial,
            design => (design.ShowTwSocial, design.ShowTwSocialReward, design.TwitterPageUrl)),
        new("Instagram", "ui/sym-camera", state => ref state.HasClickedIgSocial,
            design => (design.ShowIgSocial, design.ShowIgSocialReward, design.InstagramPageUrl)),
        new("Reddit", "ui/sym-friends", state => ref state.HasClickedReSocial,
            design => (design.ShowRedditSocial, design.ShowRedditSocialReward, design.RedditPageUrl)),
    ];

    public string Name { get; }

    public string Symbol { get; }

    public bool IsShown => design(Defaults).IsShown;

    public bool WasVisited => visited(LiveState.Required);

    public bool PaysReward => design(Defaults).IsRewarded && !WasVisited;

    private static DefaultSettings Defaults => GameSettingsManager.Instance.Defaults;

    /// <param name="from">Where the gems fly from.</param>
    public void Visit(DooberOrigin from)
    {
        if (PaysReward)
        {
            LiveState.Required.AddGems(Defaults.SocialClickReward, arePaid: false, $"First Time {Name} Social Click");
            DooberController.Instance?.DropGems(Defaults.SocialClickReward, from);
        }

        InAppBrowser.Open(design(Defaults).Url);
        visited(LiveState.Required) = true;
        GameStateSaveManager.Instance.RequestSave();
    }
}
