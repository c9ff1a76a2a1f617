namespace Greenstack.Game;

// Gems, tokins, goal points and the inventory. Cash belongs to the countries. Gems and tokins are saved whenever they change,
// so that a crash neither takes back what they bought nor pays a prize twice.
public sealed partial class GameState
{
    [Essential, JsonAlias("fGems")] public int mFreeGems;

    [Essential] public int mPaidGems;
    public int TotalGemsSpent;
    public int TotalGemsPurchased;
    [Essential] public int Tokins;
    public int TotalTokinsSpent;
    [JsonAlias("gpb")] public int GoalPointBalance;
    [JsonAlias("tgpc")] public int TotalGoalPointsCollected;

    /// <summary>Cards, boosts and chests by item key. Only the inventory manager may change it.</summary>
    [Essential] public Dictionary<string, int> InventoryState = [];

    public int Gems => mFreeGems + mPaidGems;

    public void AddGems(int gems, bool arePaid, string source)
    {
        if (arePaid)
        {
            mPaidGems += gems;
            TotalGemsPurchased += gems;
        }
        else
        {
            mFreeGems += gems;
        }

        GameStateManager.SaveManager.RequestSave();
        GameEvents.Trigger_GemsAdded(gems);
        AnalyticsManager.GemsEarned(gems, arePaid, source);
    }

    /// <summary>Spends free gems before paid ones. If there are too few, it returns false and nothing changes.</summary>
    public bool DeductGems(int gems, string spentOn, string spendCategory, bool analytics = true)
    {
        if (gems < 0)
        {
            AnalyticsManager.Send("negative_gem_spend", new() { ["spend_on"] = spentOn, ["spend_category"] = spendCategory });
            return false;
        }

        if (Gems < gems)
            return false;

        int fromFree = Math.Min(mFreeGems, gems);
        mFreeGems -= fromFree;
        mPaidGems -= gems - fromFree;
        TotalGemsSpent += gems;
        EventManager.CurrentLocationEventState?.GemsSpentInEvent += gems;
        ActiveTournamentState?.GemsSpentInEvent += gems;

        GameStateManager.SaveManager.RequestSave();
        if (analytics)
            AnalyticsManager.GemsSpent(gems, spentOn, spendCategory);
        return true;
    }

    public void AddTokins(int amount, string source)
    {
        Tokins += amount;
        GameStateManager.SaveManager.RequestSave();
        AnalyticsManager.TokinsEarned(amount, source);
    }

    public bool DeductTokins(int amount, string spentOn, bool analytics = true)
    {
        if (Tokins < amount)
            return false;
        Tokins -= amount;
        TotalTokinsSpent += amount;
        GameStateManager.SaveManager.RequestSave();
        if (analytics)
            AnalyticsManager.TokinsSpent(amount, spentOn);
        return true;
    }

    public void AddGoalPoints(int points, string source)
    {
        GoalPointBalance += points;
        TotalGoalPointsCollected += points;
        AnalyticsManager.Send("goal_points_earned", new()
        {
            ["goal_point_balance"] = GoalPointBalance,
            ["goal_points_added"] = points,
            ["source"] = source,
        });
    }

    public bool DeductGoalPoints(int points)
    {
        if (GoalPointBalance < points)
            return false;
        GoalPointBalance -= points;
        return true;
    }
}
