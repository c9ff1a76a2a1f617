namespace Greenstack.Game;

/// <summary>One saved game in figures, with the button that keeps or loads it.</summary>
public sealed class GameSaveInfoUI : Panel
{
    /// <summary>Shown instead of a figure that a game of a few seconds doesn't have yet.</summary>
    private const string None = "–";

    private readonly Icon picture = new("icons/cloud-save", 100);
    private readonly Icon cashIcon = new("icons/cash", 34);
    private readonly UILabel CashBalanceLabel = Figure();
    private readonly UILabel TimePlayedLabel = Figure();
    private readonly UILabel TimestampLabel = Figure();
    private readonly TextButton button;
    private readonly bool isLocal;

    public GameSaveInfoUI(bool isLocal)
    {
        this.isLocal = isLocal;
        Gap = 7;
        button = isLocal
            ? new TextButton(Tone.Violet, "popup-cloud-keep").With(new HidePopupButton())
            : new TextButton(Tone.Violet, "popup-cloud-load", OnLoadClicked) { Pays = true };
        this.Holding(
            new Stage(raysSize: 260).Tall(112).Holding(picture.Pin(Anchor.Center)),
            new UILocSheet(isLocal ? "popup-cloud-local" : "popup-cloud-remote", TextStyles.Figure).Tall(28),
            Line(cashIcon, "popup-cloud-cash", CashBalanceLabel),
            Line(new Icon("icons/timer", 34), "popup-cloud-played", TimePlayedLabel),
            Line(new Icon("icons/calendar", 34), "popup-cloud-saved", TimestampLabel),
            button.Tall(54));
    }

    public GameState? Save { get; private set; }

    /// <param name="isLongest">This game was played the longest, so players should choose it unless they know better.</param>
    public void Show(GameState save, bool isLongest)
    {
        Save = save;
        Background.SetSprite(isLongest ? TileGold : Tile);
        button.Tone = isLongest ? Tone.Green : Tone.Violet;

        // Doesn't use the record's own finders, since they would create what is missing and read the live game.
        string countryId = GameSettingsManager.Instance.FindLocation(save.CurrentLocationId)?.CountryId ?? save.CurrentLocationId;
        CountryState? country = save.AllCountriesState.GetValueOrDefault(countryId);
        cashIcon.Sprite = Money.CashIcon(country);
        CashBalanceLabel.text = (country?.Cash ?? 0).ToFigure();
        TimePlayedLabel.text = save.TimeSpentInGame >= 1 ? save.TimeSpentInGame.ToDuration().ToDigitalString() : None;
        DateTime saved = TimeManager.EpochToDateTime(save.SavedTimestamp);
        TimestampLabel.text = save.SavedTimestamp > 0
            ? LocalizationController.Format("date-and-time", $"{saved:dd}", $"{saved:MM}", $"{saved:yy}", $"{saved:HH':'mm}")
            : None;
        if (isLocal)
            picture.Sprite = SpriteCatalog.Current.Find($"map/location-{save.CurrentLocationId}") ?? picture.Sprite;
    }

    /// <summary>
    /// The player continues under the loaded game's id, since their name and friends on the backend belong to it.
    /// </summary>
    public void OnLoadClicked()
    {
        if (Save is null)
            return;
        GameState live = LiveState.Required;
        AnalyticsManager.Instance.Send("cloud_save_restore", new()
        {
            ["fb_id"] = FacebookManager.UserId ?? "",
            ["og_player_id"] = live.PlayerID,
            ["time_in_game"] = live.TimeSpentInGame,
            ["restored_time_in_game"] = Save.TimeSpentInGame,
            ["restored_player_id"] = Save.PlayerIDWhenSaved ?? live.PlayerID,
        });
        SaveRestorer.Restore(Save, Save.PlayerIDWhenSaved);
    }

    private static UILabel Figure() => new(TextStyles.Figure with { Size = 16 }) { Align = TextAlign.Left };

    private static Row Line(Icon icon, string captionKey, UILabel figure)
    {
        var caption = new UILocSheet(captionKey, TextStyles.OnPaper(12.5f)) { Align = TextAlign.Left };
        return new Row { Gap = 8, Padding = new Edges(4, 0) }
            .Holding(icon, new Column { Gap = 0 }.Holding(caption, figure).Flexible());
    }
}
