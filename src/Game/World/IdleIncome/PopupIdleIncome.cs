namespace Greenstack.Game;

/// <summary>Welcomes the player back with what the shops earned. The money is theirs before the screen opens.</summary>
public sealed class PopupIdleIncome : BasePopup
{
    private const float CountUpSeconds = 0.8f;
    private const float TwinkleSpeed = 3;
    private const int FlyingBills = 15;

    /// <summary>Where on the stage they stand, and their size.</summary>
    private static readonly (float X, float Y, float Size)[] Stars =
        [(45, 53, 24), (131, 31, 14), (85, 119, 14), (333, 37, 14), (377, 95, 24)];

    private readonly UILabel timeLabel = new(TextStyles.Outlined(15, Palette.DarkOutline));
    private readonly UILocSheet locationTitle = new(null, TextStyles.OnPaper(16)) { Wrap = true };
    private readonly Icon cashIcon = new(null, 54);
    private float countedShare;

    public PopupIdleIncome() => ShowTopBar();

    public double TotalCollectValue { get; private set; }

    public void ShowIncome(double secondsAway, double income)
    {
        TotalCollectValue = income;
        timeLabel.text = secondsAway.ToDuration().ToReadableString(maxParts: 2);
        string? place = EventManager.CurrentLocationEventSetting?.Name ?? CountryState.Setting?.Name;
        locationTitle.SetText("popup-idle-income-location", place);
        cashIcon.Sprite = Money.CashIcon();
        Tweens.Value(this, 0, 1, CountUpSeconds, share => countedShare = share).Eased(Ease.OutCubic).Unscaled();
    }

    public override void OnHide() => DooberController?.DropCash(FlyingBills, cashIcon);

    protected override Widget Build() => new Window(WindowFrame.Large, "popup-idle-income-title")
    {
        Gap = 0,
        Children =
        [
            BuildStage(),
            new Widget().Tall(12),
            locationTitle,
            new Row
            {
                Gap = 6,
                Height = 64,
                Justify = Alignment.Center,
                Children =
                [
                    cashIcon,
                    new NumberLabel(
                        () => TotalCollectValue * countedShare,
                        amount => amount.ToFigure(),
                        TextStyles.Gain with { Size = 46 }),
                ],
            },
            new Row
            {
                Justify = Alignment.Center,
                Padding = new Edges(0, 6, 0, 6),
                Children = [new TextButton(Tone.Green, "label-collect", Hide).Sized(250, 62)],
            },
        ],
    };

    private static Icon Star(float x, float y, float size)
    {
        Icon star = new Icon("ui/spark", size).CenterAt(x, y);

        // Its place serves as its phase, so that no two twinkle together.
        star.OnRefresh = () => star.Zoom = 0.8f + (0.25f * (float)Math.Sin((FrameTime.RealNow * TwinkleSpeed) + x));
        return star;
    }

    private Stage BuildStage() => new Stage(Stage.Night).Tall(198).Holding(
    [
        .. Stars.Select(star => Star(star.X, star.Y, star.Size)),
        new Icon("goods/idle-cash", 156).Pin(Anchor.Center, 0, -12),
        new Pill(timeLabel, "icons/timer", Pill.Timer, iconSize: 30) { MinWidth = 124 }.Pin(Anchor.Bottom, 0, -13),
    ]);
}
