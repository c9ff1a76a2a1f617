/*
 * Shows how many seeds are packed out of those allowed, and lets the player start anyway or go
 * back to packing. The packing popup opens it through ShowSeedWarning, which copies both counts
 * before showing them.
 */
namespace Greenstack.Game;

/// <summary>Asks whether the player really wants to start an event with room left in the bag.</summary>
public sealed class PopupEventSeedWarning : BasePopup
{
    private readonly UILocSheet SeedWarning = new(null) { Wrap = true };
    private readonly UILabel count = new(TextStyles.Outlined(40, Tone.Blue.Deep));

    public int MaxSeeds { get; private set; }

    public int CurrentSeeds { get; private set; }

    /// <summary>
    /// Looked up at each use. If the packing popup isn't found, both counts become 0 and starting
    /// does nothing.
    /// </summary>
    private PopupEventStrainSelect? Packing => popupController.Find<PopupEventStrainSelect>();

    public void ShowSeedWarning()
    {
        CurrentSeeds = Packing?.SelectedSeedCount ?? 0;
        MaxSeeds = Packing?.MaxSeedsForEvent ?? 0;
        count.text = $"{CurrentSeeds}/{MaxSeeds}";
        // The maximum goes first here, the reverse of the label above, and the localized text
        // depends on that order.
        SeedWarning.SetText("event-seeds-warning", MaxSeeds, CurrentSeeds);
        Show();
    }

    /// <summary>
    /// Skips CheckStartingSeeds, which would find the same room in the bag and open this warning
    /// again.
    /// </summary>
    public void StartEventAfterWarning() => Packing?.GoToActiveEvent();

    protected override Widget Build() => new Window(WindowFrame.Medium, "event-seeds-warning-title") { Gap = 16 }.Holding(
        new AdvisorStage(new BustPuppet("pell", "surprised"), zoom: 0.56f, x: 84, sunk: 70).Tall(172)
            .Holding(new Icon("icons/replant", 70).CenterAt(256, 54), count.CenterAt(256, 122)),
        SeedWarning,
        new Row { Gap = 12 }.Holding(
            new TextButton(Tone.Violet, "event-seeds-start-anyway", StartEventAfterWarning) { TextSize = 18, Pays = true }
                .Tall(58).Flexible(),
            new TextButton(Tone.Green, "event-seeds-pack-more") { TextSize = 18 }.Tall(58).Flexible()
                .With(new HidePopupButton())));
}
