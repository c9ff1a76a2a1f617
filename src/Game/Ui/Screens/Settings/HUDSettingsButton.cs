namespace Greenstack.Game;

/// <summary>Makes the button that it sits on open the settings above whatever is open.</summary>
public sealed class HUDSettingsButton : BaseComponent
{
    public void OnClicked() => PopupController?.Create<PopupSettings>();

    protected override void OnWake() => (Owner as Button)?.Clicked += OnClicked;
}
