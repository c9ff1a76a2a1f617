namespace Greenstack.Game;

/// <summary>A panel inside a screen, which closes by switching itself off.</summary>
public abstract class SubPopup : BasePopup
{
    public void CloseSubPopup() => Owner.Active = false;
}
