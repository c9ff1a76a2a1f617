namespace Greenstack.Game;

/// <summary>The one list of the game's features.</summary>
public static class Features
{
    /// <summary>Their managers start, and their parts of the play scene are built, in this order.</summary>
    public static IReadOnlyList<FeatureSetup> All { get; } =
    [
        new CollectionSetup(),
        new ProductionSetup(),
        new EventsSetup(),
        new WorldSetup(),
        new AdsSetup(),
        new SocialSetup(),
        new RewardsSetup(),
        new GoalsSetup(),
        new StoreSetup(),
        new TutorialSetup(),
    ];
}
