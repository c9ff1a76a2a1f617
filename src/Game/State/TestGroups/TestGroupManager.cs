namespace Greenstack.Game;

/// <summary>Decides by lot whether the player takes part in each A/B test, once for every version of the test.</summary>
public sealed class TestGroupManager : BaseGameManager<TestGroupManager>
{
    private const long NewPlayerSeconds = 6 * 3600;

    public static bool IsInGroup(string testId) =>
        GameStateManager.StateOrNull?.TestGroupDatas.Find(entry => entry.TestId == testId) is { IsAssigned: true };

    /// <summary>Records the membership for the current version of a test; an unknown test changes nothing.</summary>
    public void SetGroupAssignment(string testId, bool assignment)
    {
        if (GameSettingsManager.FindTestGroup(testId) is not { } test)
            return;
        GameState.TestGroupDatas.RemoveAll(entry => entry.TestId == testId);
        GameState.TestGroupDatas.Add(new TestGroupData { TestId = testId, Version = test.Version, IsAssigned = assignment });
        AnalyticsManager.SetUserProperty(testId, assignment ? "1" : "0");
    }

    /// <summary>Draws lots for every test that is new or has a new version. A player who is in a group stays in it.</summary>
    public void CheckGroupAssignment()
    {
        if (!GameStateManager.HasState)
            return;
        foreach (TestGroupSetting test in GameSettingsManager.Settings.TestGroups)
        {
            if (GameState.TestGroupDatas.Exists(entry => entry.TestId == test.TestId && entry.Version == test.Version))
                continue;
            bool joins = Dice.Range(1f, 100f) <= test.Odds && (!test.IsNewPlayerOnly || IsNewPlayer());
            SetGroupAssignment(test.TestId, joins || IsInGroup(test.TestId));
        }
    }

    public override void OnBootupStarted() => CheckGroupAssignment();

    public override void OnConfigReloaded() => CheckGroupAssignment();

    private bool IsNewPlayer() =>
        GameState.IsNewInstall
        || GameState.InstallTimestamp <= 0
        || TimeManager.TimeSince(GameState.InstallTimestamp) <= NewPlayerSeconds;
}
