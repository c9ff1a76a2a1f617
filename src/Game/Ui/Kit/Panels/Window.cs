namespace Greenstack.Game;

/// <summary>
/// The frame of a screen, with its title and close button. It is a column: its children are stacked on the paper, and it is as
/// tall as they are unless it is given a height. Unless placed, it is in the middle of the screen.
/// </summary>
public class Window : Panel
{
    private const float TallestWindow = 800;

    private static readonly TextStyle RibbonStyle = TextStyles.Title with { Size = 25 };
    private static readonly TextStyle HeadStyle = TextStyles.Title with { Size = 23 };

    /// <param name="titleKey">Null for a title that the screen writes itself.</param>
    public Window(WindowFrame frame, string? titleKey = null)
        : base(frame.Sprite)
    {
        Width = frame.Width;
        MaxHeight = TallestWindow;
        Gap = 12;
        Justify = Alignment.Start;
        CatchesPointer = true;
        Title = new UILocSheet(titleKey,
            frame.Ribbon is null ? HeadStyle : RibbonStyle with { OutlineColor = frame.TitleOutline });
        CloseButton = new CloseCross { Active = frame != WindowFrame.Small };

        bool isFull = frame.Sprite == WindowFrame.Full.Sprite;
        if (isFull)
            this.At(0, HUDController.TopBarHeight).Tall(Screen.Height - HUDController.TopBarHeight);
        if (frame.Ribbon is not null)
            AddChild(Heading(frame.Ribbon).Pin(Anchor.Top, 0, isFull ? 9 : -16));
        else if (frame == WindowFrame.Medium)
            AddChild(Title.Pin(Anchor.Top, 0, 25, Anchor.Center).StretchX(40));
        AddChild(isFull ? CloseButton.CenterAt(506, 32) : CloseButton.Pin(Anchor.TopRight, -12, 8, Anchor.Center));
    }

    public UILocSheet Title { get; }

    public GameButton CloseButton { get; }

    /// <summary>If there is no close button, the back key can't close the screen either.</summary>
    public bool HasCloseButton { get => CloseButton.Active; set => CloseButton.Active = value; }

    protected override bool KeepsOwnSize => true;

    private TitleRibbon Heading(string sprite) =>
        new(sprite, minWidth: 240) { MaxWidth = 370, CatchesPointer = true, Children = [Title] };
}
