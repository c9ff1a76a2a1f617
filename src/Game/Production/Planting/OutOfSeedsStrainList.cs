namespace Greenstack.Game;

/// <summary>The unlocked strains whose seeds are all planted; at an event, only those for which the event gave seeds.</summary>
public sealed class OutOfSeedsStrainList : PickStrainList
{
    public static bool IsOutOfSeeds(StrainSetting strain) =>
        EventManager.CurrentLocationEventState?.HasEventStrain(strain.Key) != false
        && GameState.FindStrainState(strain.Key) is { IsUnlocked: true, CurrentSeedsAvailable: <= 0 };

    protected override bool Offers(StrainSetting strain) => IsOutOfSeeds(strain);
}
