namespace Greenstack.Game;

/// <summary>The words and the icon for cards when only their rarity is known.</summary>
public static class CardNames
{
    /// <summary>"3 rare cards".</summary>
    public static string Counted(int count, RarityLevels rarity, bool isManager) => $"{count} {Words(count, rarity, isManager)}";

    /// <summary>"rare cards", in the form that goes with the count.</summary>
    public static string Words(int count, RarityLevels rarity, bool isManager)
    {
        string key = $"{rarity.ToString().ToLowerInvariant()}-{(isManager ? "champion" : "item")}-card";
        return LocalizationController.Format(count == 1 ? key + "-one" : key);
    }

    /// <summary>Managers only work in their own country. As long as the player has only one, there is nothing to say.</summary>
    public static string ManagersNote => GameStateQuery.Instance.AllUnlockedCountries.Count() > 1
        ? LocalizationController.Format("popup-chest-managers")
        : "";

    public static Sprite? Icon(RarityLevels rarity, bool isManager) =>
        AssetManager.Required.FindSprite($"UI_Body_Cards {(isManager ? "Champion" : "Item")} {rarity}");
}
