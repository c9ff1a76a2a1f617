/*
 * Shows a strain's description and three figures: profit, seeds and growing time. ShowFor is the
 * way in: it creates the popup, stores the strain in the stage's info component and refreshes.
 * Unlike the details screen, it listens to no events here, so the figures stay as they were when
 * Refresh last ran.
 */
namespace Greenstack.Game;

/// <summary>Describes a strain, found or not. Nothing can be bought here.</summary>
public sealed class PopupStrainInfo : BasePopup
{
    private readonly Window window = new(WindowFrame.Large) { Width = 416, Padding = new Edges(24, 57, 24, 34), Gap = 8 };
    private readonly StrainStage stage = new(new Vector2(184, 208), plantZoom: 2.35f);
    private readonly UILocSheet StrainDescriptionLabel = new(null, TextStyles.Body with { Size = 15.5f }) { Wrap = true };
    private readonly UILabel CurrentLevelProfitLabel = new(TextStyles.Figure);
    private readonly UILabel CurrentLevelSeedLabel = new(TextStyles.Figure);
    private readonly UILabel DurationLabel = new(TextStyles.Figure);

    /// <summary>
    /// Accepts null so that callers can pass a strain that may not be set; nothing opens then.
    /// </summary>
    public static void ShowFor(StrainSetting? strain)
    {
        if (strain is null || PopupController?.Create<PopupStrainInfo>() is not { } popup)
            return;
        // The strain has to be stored first, because Refresh returns early without one.
        popup.stage.Info.StrainSetting = strain;
        popup.Refresh();
    }

    /// <summary>A strain that is still locked shows the figures of its first level.</summary>
    public void Refresh()
    {
        if (stage.Info is not { StrainSetting: { } strain, State: { } state })
            return;
        stage.Info.Refresh();
        // A locked strain at level 0 has no level of its own to show, so the rows for Level + 1 =
        // 1 are used. Profit and seeds must switch together, or they would describe different
        // levels.
        StrainPropertySetting? yield = state.IsUnlocked ? state.CurrentPropertyLevelSettings : state.NextPropertyLevelSettings;
        StrainLevelSettings? level = state.IsUnlocked ? state.CurrentLevelSettings : state.NextLevelSettings;
        window.Title.text = strain.Name;
        // The text key is built from the strain's key, so a strain with the key "abc" needs a text
        // "abc-description".
        StrainDescriptionLabel.SetText($"{strain.Key}-description");
        // A missing design row shows as a rate of 0, and likewise as 0 seeds below.
        CurrentLevelProfitLabel.text = StrainFigures.Rate(yield?.BaseBudValuePerSecond ?? 0);
        CurrentLevelSeedLabel.text = $"{level?.PlacementLimit ?? 0}";
        DurationLabel.text = StrainFigures.GrowTime(strain, yield);
    }

    protected override Widget Build()
    {
        stage.Info.RarityText = new RarityRibbon();
        stage.Info.AddCompleteTextInRarity = true;
        StrainDescriptionLabel.Padding = new Edges(8, 18, 8, 2);
        // The ribbon is pinned by its centre to the stage's bottom edge, so its lower half reaches
        // towards the description, whose top padding is larger for it.
        return window.Holding(
            stage.Tall(236).Holding(stage.Info.RarityText.Pin(Anchor.Bottom, handle: Anchor.Center)),
            StrainDescriptionLabel,
            new Row { Gap = 10 }.Holding(
                Tile(new Image(Money.CashIcon()), CurrentLevelProfitLabel, "label-strain-worth"),
                Tile(new Image("icons/replant"), CurrentLevelSeedLabel, "label-strain-seeds"),
                Tile(new Image("icons/clock"), DurationLabel, "label-strain-grows-in")));
    }

    private static Panel Tile(Image icon, UILabel figure, string captionKey) =>
        new Panel(Panel.Tile) { Gap = 1, Padding = new Edges(6, 8, 6, 12) }.Tall(108).Flexible()
            .Holding(icon.Sized(42), figure, new UILocSheet(captionKey, TextStyles.Small));
}
