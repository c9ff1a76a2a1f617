namespace Greenstack.Game;

/// <summary>The words and the icon for cards of which only the rarity is known.</summary>
public static class CardNames
{
    /// <summary>"3 rare cards".</summary>
    public static string Counted(int count, RarityLevels rarity, bool isManager) => $"{count} {Words(count, rarity, isManager)}";

    /// <summary>"rare cards", without the count that they go with.</summary>
    public static string Words(int count, RarityLevels rarity, bool isManager)
    {
        string key = $"{rarity.ToString().ToLowerInvariant()}-{(isManager ? "champion" : "item")}-card";
        return LocalizationController.Format(count == 1 ? key + "-one" : key);
    }

    /// <summary>Managers work in their own country only. While the player has but one, there is nothing to say.</summary>
    public static string ManagersNote => GameStateQuery.Instance.AllUnlockedCountries.Count() > 1
        ? LocalizationController.Format("popup-chest-managers")
        : "";

    public static Sprite? Icon(RarityLevels rarity, bool isManager) =>
        AssetManager.Required.FindSprite($"UI_Body_Cards {(isManager ? "Champion" : "Item")} {rarity}");
}
