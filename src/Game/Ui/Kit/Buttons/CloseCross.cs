namespace Greenstack.Game;

/// <summary>The round button with a cross that closes the screen it stands on.</summary>
public sealed class CloseCross : GameButton
{
    public CloseCross()
        : base("ui/btn-close")
    {
        Name = "Close";
        PressedSprite = SpriteCatalog.Current.Get("ui/btn-close-pressed");
        ClickSound = null;
        TouchMargin = 8;
        Add(new HidePopupButton());
    }
}
