/*
 * Plays seeded random games and checks afterwards that something was bought, that nothing was
 * complained about, and that play left no stray objects. To find strays, the test lists the object
 * paths after play, restarts the game and compares the two lists.
 */
namespace Greenstack.Tests;

public sealed class MonkeyTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    /// <summary>For a longer hunt, set the variable MONKEY_SEEDS to the number of games.</summary>
    public static TheoryData<int> Seeds =>
        [.. Enumerable.Range(1, int.Parse(Environment.GetEnvironmentVariable("MONKEY_SEEDS") ?? "2"))];

    public void Dispose() => game.Dispose();

    [Theory]
    [MemberData(nameof(Seeds))]
    public void NoRandomPlayBreaksTheBooksOrLeavesObjectsBehind(int seed)
    {
        var monkey = new Monkey(game, seed);

        monkey.Play(moveCount: 500);

        Assert.NotEqual(0, monkey.Books.Purchases);
        List<string> afterPlay = ObjectsAtRest(monkey);
        game.Restart().FinishBoot();
        Assert.Equal(ObjectsAtRest(monkey), afterPlay);
        Assert.Empty(game.Complaints);
    }

    // Customers and a milestone's flask are made when they are first needed, and then kept.
    private static IEnumerable<string> PathsFrom(SceneObject node) =>
        node is MilestoneDooberTokin || node.Find<CustomerController>() is not null
            ? []
            : node.Children.SelectMany(PathsFrom).Prepend(node.Path);

    private List<string> ObjectsAtRest(Monkey monkey)
    {
        // Both snapshots need the same calm state: abilities ended, leaving workers gone and
        // screens closed. Otherwise a difference would only show what was going on at that moment.
        game.State.CurrentLocationState.Managers.ForEach(manager => manager.StartCooldown());
        game.Run(WorkerController.LeaveSeconds + 1, frame: 0.25);
        monkey.LeaveAllScreens();
        // Duplicates survive the sort, so a second object under the same path still counts.
        return [.. PathsFrom(GameScene.Required.Owner).Concat(PathsFrom(PopupController.Required.Owner)).Order()];
    }
}
