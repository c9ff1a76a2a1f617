namespace Greenstack.Game;

/// <summary>Offers every screen in a dropdown, and opens the chosen one without handing it any data.</summary>
public sealed class PopupCreationHelper(Dropdown dropdown) : Component
{
    public Dropdown PopupDropdown => dropdown;

    public void UIE_createPopUpByDropdown() => PopupController.Instance?.Create(dropdown.Value, ePopupAppeareance.APPEAR);

    protected override void OnStart()
    {
        foreach (Type popup in PopupController.GamePopups)
            dropdown.AddOption(popup.Name);
    }
}
