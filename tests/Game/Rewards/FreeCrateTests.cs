/*
 * Checks when free crates become ready, how many can wait and which box comes next. The tests
 * replace the schedule, then move either the stamp of the last claim or the game's clock, so no
 * real waiting is needed.
 */
namespace Greenstack.Tests;

public sealed class FreeCrateTests : RulesTest
{
    [Theory]
    [InlineData(2, 3600, 0)]
    [InlineData(2, 3601, 1)]
    [InlineData(2, 7201, 2)]
    [InlineData(2, 90_000, 2)]
    [InlineData(0, 90_000, 0)]
    [InlineData(2, -50, 0)]
    public void CratesStackUpToTheirLimit(int limit, long waited, int ready)
    {
        UseSchedule(3600, 3600, 3600);
        Design.Defaults.MaxFreeCratesStacking = limit;
        State.LastFreeCrateCollectedStamp = TimeManager.Time - waited;

        Assert.Equal(ready, FreeCrate.ReadyCount);
    }

    [Fact]
    public void TwoWaitingCratesCanBeClaimedAndTheCountdownThenRunsToTheNext()
    {
        UseSchedule(100, 100, 200, 900);
        State.LastFreeCrateCollectedStamp = TimeManager.Time - 1000;

        Assert.True(FreeCrate.TryClaim());
        Assert.True(FreeCrate.TryClaim());
        Assert.False(FreeCrate.TryClaim());

        double left = Timers.GetTimeLeft(TimerIds.FREE_GROW_BOX);
        Assert.InRange(left, 200, 201);
        // Stops 0.01 seconds short of the next crate, and the step of 0.02 then passes it by 0.01.
        State.TrackedTs += left - 0.01;
        Assert.Equal(0, FreeCrate.ReadyCount);
        State.TrackedTs += 0.02;
        Assert.Equal(1, FreeCrate.ReadyCount);
    }

    [Fact]
    public void TheOneTimeCratesAreFollowedByARoundThatRepeats()
    {
        Design.FreeChestSchedule =
        [
            .. Enumerable.Range(1, 3)
                .Select(i => new CrateScheduleSetting { Index = i, IsOneTime = true, LootBoxIdOverride = $"first{i}" }),
            .. Enumerable.Range(0, 4).Select(i => new CrateScheduleSetting { Index = i, LootBoxIdOverride = $"round{i}" }),
        ];

        IEnumerable<string?> boxes = Enumerable.Range(0, 8).Select(_ =>
        {
            State.TrackedTs += 10;
            // Read before the claim, which moves the schedule on.
            string next = CrateSettingsQuery.NextFreeLootBoxId;
            return FreeCrate.TryClaim() ? next : null;
        });

        // The round is entered at index 2 and goes back to 1 after 3. The query is lazy, so the
        // eight claims happen in ToList, once and in order.
        Assert.Equal(["first1", "first2", "round2", "round3", "round1", "round2", "round3", "round1"], boxes.ToList());
    }

    /// <summary>
    /// Puts a one-time entry before the repeating ones, whose indices start at 0.
    /// </summary>
    private static void UseSchedule(params double[] waits) => Design.FreeChestSchedule =
    [
        new() { IsOneTime = true },
        .. waits.Select((wait, index) => new CrateScheduleSetting { Index = index, CooldownTime = wait }),
    ];
}
