namespace Greenstack.Game;

/// <summary>A window that slides up over the foot of the map, with a shade of its own.</summary>
public sealed class MapSheet : Widget
{
    private const float SlideSeconds = 0.25f;
    private const float SlideWay = 420;

    private readonly Button shade;
    private readonly Window window;

    /// <param name="onDismissed">Runs for the close button and for a tap on the shade.</param>
    public MapSheet(string titleKey, Widget content, Action onDismissed)
    {
        Active = false;
        shade =
            new Button(onDismissed) { Sprite = Sprite.White, Color = Palette.Shade, KeepsProportions = false, PressedZoom = 1 };
        window = new Window(WindowFrame.Large, titleKey) { Width = 500, MaxHeight = 700, Children = [content] };

        // Its cross must close the sheet, not the map.
        window.CloseButton.Find<HidePopupButton>()?.DestroyNow();
        window.CloseButton.Named("CloseSheet").Clicked += onDismissed;
        this.Stretch().Holding(shade.Stretch(), window.Pin(Anchor.Bottom, 0, -24));
    }

    public void Open()
    {
        SoundManager.Play("Pop-In");
        Active = true;
        shade.TweenFade(1, SlideSeconds).From(0).Unscaled();
        window.TweenOffset(Vector2.Zero, SlideSeconds).From(new Vector2(0, -SlideWay)).Eased(Ease.OutCubic).Unscaled();
    }

    public void Close()
    {
        if (Active)
            SoundManager.Play("Pop-Out");
        Active = false;
    }
}
