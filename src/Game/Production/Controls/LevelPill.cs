namespace Greenstack.Game;

/// <summary>The plate by a button in the shop: a few letters, and a bar such as the way to the next milestone.</summary>
public sealed class LevelPill : Image
{
    private static readonly TextStyle Letters = new() { Size = 12.5f };

    public LevelPill(Func<double> value, Func<double, string> format)
        : base("hud/level-pill")
    {
        Caption = new NumberLabel(value, format, Letters) { MinSize = 10 }.Sized(62, 16).Pin(Anchor.Center, 0, -3.5f);
        this.Pin(Anchor.Center, 0, -40.5f).Holding(NextFill, ProgressFill, Caption);
    }

    public NumberLabel Caption { get; }

    public Image ProgressFill { get; } = new Image("hud/level-fill") { Fill = 0 }.Pin(Anchor.Center, 0, 6);

    /// <summary>Where the next purchase leads.</summary>
    public Image NextFill { get; } = new Image("hud/level-fill-next") { Fill = 0 }.Pin(Anchor.Center, 0, 6);
}
