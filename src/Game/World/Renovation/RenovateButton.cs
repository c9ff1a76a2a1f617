namespace Greenstack.Game;

/// <summary>Marks a button that leads to renovations, and shows its badge, if it has one, while one is in reach.</summary>
public sealed class RenovateButton : BaseComponent
{
    public Widget? RenoAvailBadge { get; init; }

    public bool OnlyForTheActualLocation { get; init; }

    public Button? Button => Owner.FindBelow<Button>();

    public bool IsMyActualLocationAvailableToRenovate() => MapQuery.IsRenovationInReach(LocationState);

    public bool IsAnyLocationAvailableToRenovate() => MapQuery.FindRenovationInReach() is not null;

    public void UIE_CallRenovationPopup() => PopupPrestige.ShowFor(GameState.CurrentLocationId);

    protected override void OnUpdate() => RenoAvailBadge?.Active =
        OnlyForTheActualLocation ? IsMyActualLocationAvailableToRenovate() : IsAnyLocationAvailableToRenovate();
}
