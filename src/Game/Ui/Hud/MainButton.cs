namespace Greenstack.Game;

/// <summary>A tile in the bar at the foot of the screen, named after its text key. It is dimmed while it leads nowhere.</summary>
public sealed class MainButton : GameButton
{
    private const float DimmedIconAlpha = 0.62f;

    private static readonly Color DimmedTile = Palette.Hex(0xb4aacb);

    private readonly UILocSheet caption;
    private bool isComingSoon;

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

    /// <summary>Makes it the tile of a feature that isn't open yet, and says so.</summary>
    public void Announce(Feature feature)
    {
        isComingSoon = true;
        Clicked += () => ComingSoon.Show(feature);
        var word = new UILocSheet("hud-soon", TextStyles.OnDark with { Size = 18, Color = Palette.QuietOnDark });
        var tag = new Pill(word) { Zoom = 0.6f, Pivot = Anchor.Right };
        AddChild(tag.Pin(Anchor.TopRight, -1, 1, Anchor.Right));
    }

    protected override void Poll()
    {
        bool isDimmed = isComingSoon || !IsEnabled;
        Color = isDimmed ? DimmedTile : Color.White;
        Icon.Alpha = isDimmed ? DimmedIconAlpha : 1;
        caption.Tint = isDimmed ? Palette.QuietOnDark : Color.White;
    }
}
