namespace Greenstack.Game;

public delegate void AlertAction(AlertPreset alert);

/// <summary>A banner: a tab that sticks out of the left edge of the screen, with an icon and perhaps a few words.</summary>
public sealed class AlertPreset : GameButton
{
    private const float SlideSeconds = 0.25f;
    private const float WidthWithText = 205;
    private const float WordsSeconds = 3;

    private static readonly Curve Hop = new((0, 0), (0.18f, 6, Ease.OutQuad), (0.7f, 0, Ease.OutBounce), (2.2f, 0));

    private readonly AlertBannerController controller;
    private readonly UILabel alertText = new(TextStyles.Navigation) { Wrap = true };
    private AlertAction? action;
    private Tween folding;

    internal AlertPreset(AlertBannerController controller, eAlertSize size)
    {
        this.controller = controller;
        bool isBig = size == eAlertSize.BIG;
        ranking = isBig ? eAlertRanking.HIGH : eAlertRanking.LOW;
        BouncingForce = !isBig;
        PlainWidth = isBig ? 78 : 64;
        Height = isBig ? 62 : 48;
        Padding = new Edges(8, 2, isBig ? 62 : 50, 7);
        AlertIcon = new Icon(null, isBig ? 36 : 26).Pin(Anchor.TopRight, isBig ? -33 : -26, isBig ? 28 : 21, Anchor.Center);
        var tab = new Image(isBig ? "ui/alert-big" : "ui/alert-little") { Scale = new Vector2(-1, 1) };
        this.Holding(tab.Stretch(new Edges(-4, 0, 0, 0)), alertText, AlertIcon);
        Clicked += UIE_ButtonPressed;
    }

    public Icon AlertIcon { get; }

    /// <summary>Its width while it shows no words.</summary>
    public float PlainWidth
    {
        get;
        set => Width = field = value;
    }

    /// <summary>
    /// Shown only for a moment, since it would otherwise cover the rooms all the time. Then only the icon is left.
    /// </summary>
    public string text
    {
        get => alertText.Text;
        set
        {
            bool hadWords = text.Length > 0;
            alertText.text = value;
            if (hadWords != (value.Length > 0))
                ShowWords();
        }
    }

    public eAlertRanking ranking { get; set; }

    public eAlertLevel level { get; set; } = eAlertLevel.MEDIUM;

    public bool BouncingForce { get; set; }

    /// <summary>-1 while it isn't shown.</summary>
    public int StackPosition => controller.GetSiblingPosition(this);

    public void Init(Sprite? icon, AlertAction? onPressed)
    {
        AlertIcon.Sprite = icon ?? AlertIcon.Sprite;
        action = onPressed;
    }

    public void UIE_ButtonPressed()
    {
        action?.Invoke(this);
        RemoveFromStack();
    }

    /// <summary>Does nothing to a high banner, which only its owner removes.</summary>
    public void RemoveFromStack()
    {
        if (ranking != eAlertRanking.HIGH)
            controller.RemoveFromStack(this);
    }

    internal void SlideIn()
    {
        SetHidden(1);
        Tweens.Value(this, 1, 0, SlideSeconds, SetHidden).Eased(Ease.OutQuad);
        ShowWords();
    }

    internal void SlideOut()
    {
        Interactable = false;
        this.KillTweens();
        this.TweenOffset(new Vector2(-Size.X - 4, 0), SlideSeconds).Eased(Ease.InQuad).OnComplete(Destroy);
    }

    protected override void Poll() =>
        AlertIcon.Offset = new Vector2(0, BouncingForce ? Hop.Evaluate((float)(FrameTime.Now % Hop.Duration)) : 0);

    private void ShowWords()
    {
        folding.Kill();
        alertText.Active = text.Length > 0;
        Width = alertText.Active ? WidthWithText : PlainWidth;
        if (!alertText.Active)
            return;
        folding = Tweens.Sequence(this)
            .AppendInterval(WordsSeconds)
            .AppendCallback(() => alertText.Active = false)
            .Append(Tweens.Value(this, WidthWithText, PlainWidth, SlideSeconds, width => Width = width).Eased(Ease.OutQuad));
    }

    // Uses the current width, since the banner may be widened after it has started to move.
    private void SetHidden(float share) => Offset = new Vector2(-share * (Width ?? PlainWidth), 0);
}
