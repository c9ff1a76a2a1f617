namespace Greenstack.Game;

/// <summary>Searches a list of milestones, which is in ascending order of level.</summary>
public static class MilestoneLookup
{
    public static MilestoneSetting? FirstAbove(this MilestoneSetting[] milestones, int level)
    {
        foreach (MilestoneSetting milestone in milestones)
        {
            if (milestone.Level > level)
                return milestone;
        }

        return null;
    }

    public static int CountAbove(this MilestoneSetting[] milestones, int level)
    {
        int count = 0;
        foreach (MilestoneSetting milestone in milestones)
            count += milestone.Level > level ? 1 : 0;
        return count;
    }

    public static MilestoneSetting? ExactlyAt(this MilestoneSetting[] milestones, int level) =>
        milestones.FirstAbove(level - 1) is { } milestone && milestone.Level == level ? milestone : null;

    public static MilestoneSetting? LastReachedAt(this MilestoneSetting[] milestones, int level)
    {
        for (int i = milestones.Length - 1; i >= 0; i--)
        {
            if (milestones[i].Level <= level)
                return milestones[i];
        }

        return null;
    }

    /// <summary>
    /// How much of the way between the milestones around <paramref name="present"/> is done at <paramref name="level"/>; null
    /// after the last. The way to the first milestone begins at level 1.
    /// </summary>
    public static float? ShareOfWay(this MilestoneSetting[] milestones, int present, int level)
    {
        int from = milestones.LastReachedAt(present)?.Level ?? 1;
        return (float)(level - from) / (milestones.FirstAbove(present)?.Level - from);
    }
}
