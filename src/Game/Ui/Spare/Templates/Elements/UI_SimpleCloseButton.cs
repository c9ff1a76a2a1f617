/*
 * Offers a single green button through iAbleToClose; the HidePopupButton component attached to it
 * does the closing.
 */
namespace Greenstack.Game;

/// <summary>"OK", which closes its screen.</summary>
public sealed class UI_SimpleCloseButton : UI_Component, iAbleToClose
{
    public UI_SimpleCloseButton() =>
        CloseButton = AddChild(new TextButton(Tone.Green, "label-ok") { Height = 58, Components = [new HidePopupButton()] });

    public Button? CloseButton { get; set; }
}
