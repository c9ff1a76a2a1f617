namespace Greenstack.Game;

public delegate void OfferAction(OfferIcon icon);

/// <summary>
/// An offer in the cart's shaft: a picture, and below it a clock or a word. Whoever creates one keeps track of it and removes it.
/// </summary>
public sealed class OfferIcon : GameButton
{
    private const float WiggleEvery = 6;
    private const float WiggleSeconds = 0.6f;
    private const float WiggleDegrees = 6;

    private static readonly TextStyle TextStyle = new() { Size = 13 };

    private readonly UILabel word = new(TextStyle);
    private OfferAction? action;

    public OfferIcon()
    {
        Clicked += OfferBtnPressed;
        var clock = new CountdownLabel(() => TimeLeft?.Invoke() ?? 0, TextStyle);
        Widget plate = new Image("hud/offer-plate").ShownWhen(() => TimeLeft is not null || word.Text.Length > 0).Holding(
            word.Sized(62, 20).Pin(Anchor.Center).ShownWhen(() => TimeLeft is null),
            clock.Sized(62, 20).Pin(Anchor.Center));
        this.Sized(68, 76).Holding(IconImage.CenterAt(34, 32), plate.CenterAt(34, 65));
    }

    public Icon IconImage { get; } = new(null, 64);

    public string OfferText { get => word.Text; set => word.Text = value; }

    /// <summary>Seconds for a clock that replaces <see cref="OfferText"/>, and that ticks without creating garbage.</summary>
    public Func<double>? TimeLeft { get; set; }

    public void Init(Sprite? icon, OfferAction? onClick)
    {
        SetIconImage(icon);
        AddActionInButton(onClick);
        Active = true;
        this.TweenZoom(1, 0.5f).From(0.1f).Eased(Ease.OutBounce);
    }

    public void SetIconImage(Sprite? icon) => IconImage.Sprite = icon;

    public void AddActionInButton(OfferAction? onClick) => action = onClick;

    /// <summary>The icon shrinks, then destroys itself.</summary>
    public void StartRemoveAnimation()
    {
        BlocksRays = false;
        this.KillTweens();
        Tweens.Sequence(this).Append(this.TweenZoom(1.12f, 0.08f)).Append(this.TweenZoom(0, 0.17f)).AppendCallback(Destroy);
    }

    public void OfferBtnPressed() => action?.Invoke(this);

    protected override void Poll()
    {
        // The icons wiggle in turn, one after the other.
        double share =
            (FrameTime.RealNow + WiggleEvery - ((Parent?.SiblingIndex ?? 0) * WiggleSeconds)) % WiggleEvery / WiggleSeconds;
        IconImage.Rotation = share < 1 ? WiggleDegrees * (float)Math.Sin(share * 2 * Math.Tau) : 0;
    }
}
