namespace Greenstack.Game;

/// <summary>Makes the button that it sits on close its screen, and lets the back key do the same.</summary>
/// <param name="hide">For a screen that has its own way of closing.</param>
public sealed class HidePopupButton(Action? hide = null) : BaseComponent
{
    public Button? Button => Owner.FindBelow<Button>();

    public void OnButtonClicked()
    {
        if (Owner.FindAbove<IPopup>() is { } popup)
            popup.Hide(force: false);
        else
            PopupController.Instance?.HideAll();
    }

    protected override void OnWake() => Button?.Clicked += hide ?? OnButtonClicked;
}
