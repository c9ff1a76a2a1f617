namespace Greenstack.Game;

/// <summary>
/// A wide piece of the ledge: a disc with one or two lines next to it. It turns gold while a reward is waiting.
/// </summary>
public class HudChip : LedgePiece
{
    public const float ChipWidth = 110;

    public static readonly TextStyle HeadStyle = new() { Size = 13, Weight = FontWeight.SemiBold, Color = Palette.Hex(0x7ff0dc) };
    public static readonly TextStyle FigureStyle = new() { Size = 15 };

    /// <summary>For words on the gold plate.</summary>
    public static readonly TextStyle RewardStyle = new() { Size = 14, Color = Palette.Hex(0x7a3f08) };

    private readonly Image rewardPlate = new("ui/segment-on");

    /// <param name="disc">A face of <see cref="RoundButton"/>, or any round picture.</param>
    public HudChip(string disc, string? symbol, Action? onClick = null)
        : base(ChipWidth, onClick)
    {
        Disc = new Icon(disc, 42).CenterAt(21, 28);
        Symbol = Disc.AddChild(new Icon(symbol, 26).Pin(Anchor.Center, 0, -1.5f));
        this.Holding(
            new Image("ui/star-row").At(4, 9, 106, 38),
            rewardPlate.At(4, 8, 106, 41).ShownWhen(() => HasReward?.Invoke() ?? false),
            Words.At(44, 9, 62, 38),
            Disc);
    }

    public Icon Disc { get; }

    public Icon Symbol { get; }

    public Column Words { get; } = new() { Justify = Alignment.Center };

    public Func<bool>? HasReward { get; set; }

    protected override void Poll()
    {
        base.Poll();
        if (rewardPlate.Active)
            rewardPlate.Zoom = 1.025f + (0.025f * (float)Math.Sin(FrameTime.RealNow * Math.Tau));
    }
}
