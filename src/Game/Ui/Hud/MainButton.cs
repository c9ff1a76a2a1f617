namespace Greenstack.Game;

/// <summary>A tile in the bar at the foot of the screen, named after its text key. It is dimmed while it leads nowhere.</summary>
public sealed class MainButton : GameButton
{
    private const float DimmedIconAlpha = 0.62f;

    private static readonly Color DimmedTile = Palette.Hex(0xb4aacb);

    private readonly UILocSheet caption;

    public MainButton(string icon, string textKey)
        : base("hud/nav-tile")
    {
        Name = textKey;
        TouchMargin = 6;
        Icon = AddChild(new Image(icon).Pin(Anchor.Top, 0, 24, Anchor.Center));
        caption = AddChild(new UILocSheet(textKey, TextStyles.Navigation).Sized(84, 18).Pin(Anchor.Top, 0, 47.5f));
    }

    /// <summary>Where flying rewards land.</summary>
    public Image Icon { get; }

    protected override void Poll()
    {
        bool isDimmed = !IsEnabled;
        Color = isDimmed ? DimmedTile : Color.White;
        Icon.Alpha = isDimmed ? DimmedIconAlpha : 1;
        caption.Tint = isDimmed ? Palette.QuietOnDark : Color.White;
    }
}
