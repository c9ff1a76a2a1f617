namespace Greenstack.Game;

/// <summary>The design row of a manager.</summary>
public sealed class ManagerSetting : CollectibleSetting
{
    public const int MostBoosters = 2;

    /// <summary>The same in every language.</summary>
    public string Name = "";

    public ManagerRoles Role;

    /// <summary>The cash that hiring costs, before the factors of the location.</summary>
    public double Cost;

    /// <summary>The country or event where the manager can be hired.</summary>
    public string CountryId = "";

    public string PrefabName = "";
    public string BoostIconName = "";
    public string Boost2IconName = "";
    public string AvatarName = "";

    public bool RequiresCashPurchase => Cost >= 1;

    public bool IsEventManager => EventManager.IsEventId(CountryId);

    public override bool IsHomeOpen => GameState.AllCountriesState.GetValueOrDefault(CountryId) is { IsUnlocked: true };

    public override ManagerState OwnRecord => GameState.FindOrCreateManagerState(Key, GameState.FirstLocationId);

    public CountryState CountryState => GameState.FindOrCreateCountryState(CountryId);

    public int RaritySortWeight => Enum.IsDefined(Rarity) ? (int)Rarity + 1 : 0;

    public Sprite? HeadSprite => ManagerHeadHolder.HeadOf(PrefabName) ?? AssetManager.FindSprite(AvatarName);

    /// <summary>Head and shoulders, standing on their pivot.</summary>
    public Sprite? BodySprite => ManagerHeadHolder.BodyOf(PrefabName);

    /// <param name="number">1 for the first booster, 2 for the second.</param>
    public Sprite? BoostIcon(int number) => SpriteCatalog.Current.Find(number == 1 ? BoostIconName : Boost2IconName);

    public bool HasBoostType(BoosterTypes type) => GameState.FindOrCreateManagerState(Key).HasBoostType(type);

    public double CostAtLocation(string locationId)
    {
        GrowLocationState location = GameState.FindOrCreateLocationState(locationId);
        return Cost * (location.LocationSetting?.ManagerCostMultiplier ?? 1)
            * (location.CurrentPrestige?.ManagerCostMultiplier ?? 1);
    }
}
