namespace Greenstack.Game;

/// <summary>A panel inside a screen, which closes by switching itself off.</summary>
public abstract class SubPopup : BasePopup
{
    public PopupLayout? Layout => Owner.FindBelow<PopupLayout>(includeInactive: true);

    public void CloseSubPopup() => Owner.Active = false;
}
