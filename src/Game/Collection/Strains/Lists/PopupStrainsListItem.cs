/*
 * Shows one strain as a tappable card with a strip below it. A list sets Strain and calls Refresh,
 * which fills the card and decides whether the strip holds the level-up button or the note. A tap
 * opens PopupStrainDetails for an unlocked strain, and the forbidden click of a locked one opens
 * PopupStrainInfo.
 */
namespace Greenstack.Game;

/// <summary>A card of the collection, and below it the price of its next level, its planted seeds or where it is found.</summary>
public sealed class PopupStrainsListItem : BaseComponent
{
    private static readonly Vector2 CellSize = new(170, 272);

    private readonly StrainCard card = new(1.13f);
    private readonly UILabel note = new(TextStyles.OnPaper(13.5f, FontWeight.SemiBold) with { Color = Palette.Hex(0xe6dafc) });
    private readonly Icon leaf = new("ui/sym-leaf", 18);
    private readonly Image notePlate = new(Pill.Dark) { Padding = new Edges(10, 0), MinWidth = 128, MaxWidth = 160, Height = 30 };
    private readonly GameButton cardButton;
    private readonly PriceButton levelUpButton;

    private PopupStrainsListItem()
    {
        cardButton = new GameButton(Clicked) { OnForbiddenClick = () => PopupStrainInfo.ShowFor(Strain) };
        // The state is read through a delegate because no strain has been set yet when the button
        // is built.
        levelUpButton = LevelPurchase.CreateButton(() => card.Info.State, LevelUpClicked);
    }

    public StrainSetting? Strain { get; set; }

    public static SceneObject Create() => new Widget().With(new PopupStrainsListItem());

    public static Grid CreateGrid() => new() { Columns = 3, CellSize = CellSize, Justify = Alignment.Center };

    public void Refresh()
    {
        if (Strain is null)
            return;
        StrainState state = GameState.FindOrCreateStrainState(Strain.Key);
        card.Info.Show(Strain);
        cardButton.Name = Strain.Key;
        cardButton.Interactable = leaf.Active = state.IsUnlocked;
        levelUpButton.Active = state.HasCardsForLevelUp;
        // Button and plate occupy the same strip, so exactly one of them is active after a
        // refresh.
        notePlate.Active = !levelUpButton.Active;
        // A locked strain keeps the note as it is, because OnAttach also gave that label to
        // card.Info as its LockedDescription.
        if (!state.IsUnlocked)
            return;
        note.text = LocalizationController.Format("label-seeds-planted", state.CurrentPlacementCount, state.MaxSeedsAvailable);
    }

    public void Clicked()
    {
        if (Strain is null || PopupController?.Create<PopupStrainDetails>() is not { } details)
            return;
        // Until the intro tutorial is complete, closing the details does not lead back to the
        // collection.
        details.ShowStrainsOnClose = GameState.HasCompletedIntroTutorial;
        details.SetItem(Strain);
    }

    protected override void OnAttach()
    {
        card.Info.LockedDescription = note;
        Owner.Holding(
            cardButton.CenterAt(85, 104).Sized(140, 194).Holding(card.Pin(Anchor.Center)),
            levelUpButton.At(15, 208, 140, 57),
            notePlate.CenterAt(85, 230).Holding(new Row { Gap = 4, Justify = Alignment.Center, Children = [leaf, note] }));
    }

    private void LevelUpClicked()
    {
        if (Strain is not null)
            new StrainUpgrade(Strain).Buy();
    }
}
