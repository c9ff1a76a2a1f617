/*
 * Wraps a manager's card in a button for the collection's grid. The list sets Manager and then
 * calls Refresh, which draws the card; a tap hands the manager to the details popup.
 */
namespace Greenstack.Game;

/// <summary>A card of the collection. A tap opens the manager's details.</summary>
public sealed class PopupManagerCollectionListItem : BaseComponent
{
    private readonly ManagerCard card = new(1.12f);
    private readonly GameButton cardButton;

    private PopupManagerCollectionListItem() => cardButton = new GameButton(ManagerCardClicked);

    public ManagerState? Manager { get; set; }

    public ManagerInfoComponent ManagerInfo => card.Info;

    public static SceneObject Create() => new Widget().With(new PopupManagerCollectionListItem());

    public static Grid CreateGrid() => new() { Columns = 3, CellSize = new Vector2(170, 274), Justify = Alignment.Center };

    public void Refresh()
    {
        // Without a record or a design row the card keeps what it showed before.
        if (Manager?.ManagerSetting is not { } manager)
            return;

        cardButton.Name = manager.Key;
        ManagerInfo.Show(manager);
    }

    /// <summary>
    /// Locked managers open no details; the player gets a message instead.
    /// </summary>
    public void ManagerCardClicked() => PopupManagerDetails.ShowIfUnlocked(Manager?.ManagerSetting);

    protected override void OnAttach() =>
        Owner.AddChild(cardButton.CenterAt(85, 140).Sized(138, 244).Holding(card.Pin(Anchor.Center)));
}
