namespace Greenstack.Game;

/// <summary>The design row of a strain. Its key is also the text key of its name.</summary>
public sealed class StrainSetting : CollectibleSetting
{
    /// <summary>The location that the strain belongs to, or "event".</summary>
    public string LocationId = "";

    public PlantTypes PlantType;

    /// <summary>Its place among the locked strains of its location.</summary>
    public int Order;

    public string? DeprecatedName;
    public string? Abbreviation;
    public string PrefabName = "";
    public string BudImageName = "";
    public string PotImageName = "";
    public string PlantImageName = "";
    public string? AtlasName;
    public string? RemotePrefabContainer;

    /// <summary>Seconds that one harvest takes.</summary>
    public float Duration;

    /// <summary>The bonus shown on the card of an event strain.</summary>
    public float BonusProfitMultiplier;

    public string Name => LocalizationController.GetText(Key) ?? Key;

    public bool IsEventStrain => string.Equals(LocationId, "event", StringComparison.OrdinalIgnoreCase);

    public override bool IsHomeOpen => GameState.FindLocationState(LocationId) is { IsUnlocked: true };

    public override StrainState OwnRecord => GameState.FindOrCreateStrainState(Key, GameState.FirstLocationId);

    public bool IsRemote => !string.IsNullOrEmpty(RemotePrefabContainer);

    public int GetRaritySortWeight => Enum.IsDefined(Rarity) ? (int)Rarity : 0;

    public LocationGameSettings? LocationSetting => GameSettingsManager.FindLocation(LocationId);

    public override GrowLocationState LocationState => GameState.FindOrCreateLocationState(LocationId);

    public Sprite? PlantImageSprite => AssetManager.FindSprite(PlantImageName, AtlasName);

    public Sprite? PlantTypeSprite => AssetManager.FindSprite("PLACEHOLDER-Shield");

    public Sprite? PotSprite => AssetManager.FindSprite(PotImageName);

    public Sprite? BudSprite => AssetManager.FindSprite(BudImageName);
}
