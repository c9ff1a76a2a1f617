namespace Greenstack.Game;

/// <summary>An unseen area that closes all screens when it is tapped.</summary>
public sealed class DeselectObjectButton() : Button(ButtonClicked)
{
    private static void ButtonClicked() => PopupController.Instance?.HideAll();
}
