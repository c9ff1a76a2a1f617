namespace Greenstack.Game;

/// <summary>A location's house as the map draws it.</summary>
public static class LocationPictures
{
    public const string HousePrefix = "UI_Body_Location Map ";

    public static Sprite? House(GrowLocationState location) => location.LocationSetting is { } row
        ? AssetManager.Required.FindSprite(HousePrefix + (row.IconName.Length > 0 ? row.IconName : row.EventIconName))
        : null;

    /// <summary>The house in its golden ring.</summary>
    public static Sprite? CelebratedHouse(GrowLocationState location) =>
        House(location) is { } house ? SpriteCatalog.Current.Find($"{house.Name}-current") ?? house : null;
}
