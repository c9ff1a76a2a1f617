namespace Greenstack.Game;

/// <summary>A location's badge and name.</summary>
public sealed class PlaceLabel : Row
{
    private readonly Icon badge = new(null, 26);
    private readonly Label name;

    public PlaceLabel(TextStyle style)
    {
        Gap = 6;
        name = new Label("", style) { Align = TextAlign.Left };
        this.Tall(26).Holding(badge, name.Flexible());
    }

    /// <summary>Shows nothing for a location that this game doesn't know.</summary>
    public PlaceLabel Showing(string? locationId)
    {
        LocationGameSettings? location = GameSettingsManager.Instance.FindLocation(locationId ?? "");
        badge.Sprite = SpriteCatalog.Current.Find($"UI_SubHUD_IdleProfits_{location?.IconName}");
        name.Text = location?.Name ?? "";
        return this;
    }
}
