namespace Greenstack.Game;

/// <summary>Testers' shortcuts to cards and managers.</summary>
public sealed class CollectionCheats : BaseNonComponent
{
    private const string Source = "cheat";

    /// <summary>Gives every strain that the player has found the cards for one more level.</summary>
    public static void AddStrainCards() =>
        StrainStateQuery.Instance.UnlockedStrains.ForEach(strain => strain.AwardCards(strain.CardsRequiredForNextLevel, Source));

    public static void UnlockNextStrain() => StrainStateQuery.Instance.LockedStrains
        .Find(strain => strain.StrainSetting is { IsEventStrain: false })?.AwardCards(1, Source);

    /// <summary>Gives every room without a manager one who is ready to work, free of charge.</summary>
    public static void StaffRooms()
    {
        GrowLocationState location = GameState.CurrentLocationState;
        foreach (ManagerPost post in ManagerPost.AllAt(location).Where(post => post.AssignedManager is null))
        {
            ManagerLocationState? free = post.Candidates()
                .Find(candidate => ManagerBoostQuery.GetPlotGroupForGrowManager(location, candidate.ManagerId) is null);
            if (free is null)
                continue;

            free.ResetCooldown();
            post.Appoint(free);
        }
    }

    /// <summary>Gives every manager of the country the cards for one more level, or the first card.</summary>
    public static void AddManagerCards()
    {
        foreach (ManagerSetting manager in GameSettingsManager.FindManagersForCountry())
        {
            ManagerState record = GameState.FindOrCreateManagerState(manager.Key);
            record.AwardCards(Math.Max(1, record.CardsRequiredForNextLevel), Source);
        }
    }
}
