namespace Greenstack.Game;

/// <summary>
/// The plate next to a button in the shop: a few letters, and a bar that shows, for example, the progress to the next milestone.
/// </summary>
public sealed class LevelPill : Image
{
    private static readonly TextStyle Letters = new() { Size = 12.5f };

    public LevelPill(Func<double> value, Func<double, string> format)
        : this(new NumberLabel(value, format))
    {
    }

    public LevelPill(Label caption)
        : base("hud/level-pill")
    {
        Caption = caption;
        caption.Style = Letters;
        caption.MinSize = 10;
        this.Pin(Anchor.Center, 0, -40.5f).Holding(NextFill, ProgressFill, caption.Sized(62, 16).Pin(Anchor.Center, 0, -3.5f));
    }

    public Label Caption { get; }

    public Image ProgressFill { get; } = new Image("hud/level-fill") { Fill = 0 }.Pin(Anchor.Center, 0, 6);

    /// <summary>How far the next purchase will take the bar.</summary>
    public Image NextFill { get; } = new Image("hud/level-fill-next") { Fill = 0 }.Pin(Anchor.Center, 0, 6);
}
