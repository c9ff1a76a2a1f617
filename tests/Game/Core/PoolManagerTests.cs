/*
 * Checks how PoolManager hands out, takes back and parks scene objects, each test starting from a
 * new pool of three buds made by MakePool.
 */
namespace Greenstack.Tests;

public sealed class PoolManagerTests : WorldTest
{
    /// <summary>
    /// With ExtendPool on, the fourth Pull makes Bud4, and both PoolSize and the container's child
    /// count become 4. With it off, the fourth Pull gives null and both stay at 3.
    /// </summary>
    [Theory]
    [InlineData(true, "Bud4", 4)]
    [InlineData(false, null, 3)]
    public void ADryPoolGrowsByOneOrGivesNothing(bool extends, string? fourth, int size)
    {
        PoolManager pool = MakePool();
        pool.ExtendPool = extends;
        Assert.Equal(new[] { "Bud1", "Bud2", "Bud3", fourth }, Enumerable.Range(0, 4).Select(_ => pool.Pull()?.Name).ToArray());
        Step();
        Assert.Equal((size, size), (pool.PoolSize, pool.Container.Children.Count));
    }

    [Fact]
    public void ReturnedObjectsAreReusedInOrderUnlessTheyWereDestroyed()
    {
        PoolManager pool = MakePool();
        pool.ExtendPool = false;
        SceneObject[] buds = [pool.Pull()!, pool.Pull()!, pool.Pull()!];
        World.Root.AddChild(buds[2]);
        // Bud 2 goes back twice but may be queued only once. With bud 1 destroyed while it waits,
        // the three pulls give bud 2, bud 0 and null, in the order of first return.
        foreach (int index in new[] { 2, 1, 2, 0 })
            pool.Put(buds[index]);
        Assert.Equal((false, pool.Container), (buds[2].Active, buds[2].Parent));

        buds[1].DestroyNow();
        Assert.Equal(new[] { buds[2], buds[0], null }, new[] { pool.Pull(), pool.Pull(), pool.Pull() });
        Assert.True(buds[2].IsActiveInScene);
    }

    [Fact]
    public void ObjectsThatStayActiveAreParkedOutOfSight()
    {
        PoolManager pool = MakePool();
        pool.DeactivateWhenNotInUse = false;
        SceneObject bud = pool.Pull()!;
        bud.Position = Vector2.Zero;
        pool.Put(bud);
        Assert.Equal((true, new Vector2(-10000)), (bud.Active, bud.Position));
    }

    private PoolManager MakePool() => World.Root.AddChildWith(new PoolManager(() => new SceneObject("Bud")) { PoolSize = 3 });
}
