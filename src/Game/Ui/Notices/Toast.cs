namespace Greenstack.Game;

/// <summary>A card with an icon and a line of news, which fades in, stays a moment and fades out.</summary>
public sealed class Toast : Image
{
    public const float CardHeight = 62;

    private const float FadeSeconds = 0.3f;
    private const float StaySeconds = 2.4f;

    private readonly ToastManager manager;
    private double createdAt;
    private Tween show;
    private Tween slide;

    public Toast(ToastManager manager)
        : base("ui/toast")
    {
        this.manager = manager;
        Active = false;
        Padding = new Edges(70, 4, 14, 8);
        this.Sized(360, CardHeight).Pin(Anchor.Top, handle: Anchor.Center).Holding(Icon, Message);
    }

    public UILabel Message { get; } = new(TextStyles.OnPaper(16, FontWeight.SemiBold)) { Align = TextAlign.Left, Wrap = true };

    public Icon Icon { get; } = new Icon(null, 38).CenterAt(34, 29);

    /// <summary>In seconds.</summary>
    public double Age => FrameTime.Now - createdAt;

    /// <summary>The control whose purchase it announces, if any.</summary>
    public Widget? Subject { get; set; }

    public void Create(string message, Sprite? icon = null, Color? iconColor = null)
    {
        Reset();
        createdAt = FrameTime.Now;
        Message.text = message;
        Icon.Sprite = icon ?? manager.DefaultIcon;
        Icon.Color = iconColor ?? Color.White;
        Active = true;
        MoveToFront();
        show = Tweens.Sequence(this)
            .Append(this.TweenFade(1, FadeSeconds))
            .AppendInterval(StaySeconds)
            .Append(this.TweenFade(0, FadeSeconds))
            .OnComplete(AnimationComplete);
    }

    public void Reset()
    {
        show.Kill();
        slide.Kill();
        Active = false;
        Alpha = 0;
        Offset = new Vector2(0, -CardHeight);
    }

    /// <param name="depth">From the top of the screen to the card's middle.</param>
    public void SlideTo(float depth)
    {
        slide.Kill();

        // It comes from the nearer edge, and never crosses the middle of the view.
        bool isLow = depth > Screen.Height / 2;
        if (isLow != -Offset.Y > Screen.Height / 2)
            Offset = new Vector2(0, -depth + (isLow ? -CardHeight : CardHeight));
        slide = this.TweenOffset(new Vector2(0, -depth), 0.4f);
    }

    private void AnimationComplete() => manager.RestoreToastObject(this);
}
