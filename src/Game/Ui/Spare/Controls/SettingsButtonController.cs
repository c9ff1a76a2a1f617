namespace Greenstack.Game;

/// <summary>Makes the button that it sits on open the settings in place of all open screens.</summary>
public sealed class SettingsButtonController : BaseComponent
{
    public void ButtonClicked()
    {
        PopupController?.HideAll();
        PopupController?.Create<PopupSettings>();
    }

    protected override void OnWake() => (Owner as Button)?.Clicked += ButtonClicked;
}
