namespace Greenstack.Game;

/// <summary>
/// Lifts a card to its place, face down, and turns it over. The rarer it is, the longer it hangs there and trembles in the light
/// of its colour. Its pose depends only on one clock, so a tap can move it forward at any moment.
/// </summary>
public class SingleCardAnimationController : BaseComponent
{
    private const float RiseSeconds = 0.28f;
    private const float TurnSeconds = 0.26f;
    private const float FullZoom = 1.9f;
    private const float StartZoom = 0.5f;

    /// <summary>How far below its place the card starts.</summary>
    private const float RiseWay = 360;

    private static readonly float[] SuspenseByRarity = [0, 0.2f, 0.55f, 1];

    private readonly CardFrame back = new();
    private readonly Icon aura = new("ui/glow", 330);
    private float suspense;
    private float? time;

    /// <summary>Raised when the card shows its face, once per flight.</summary>
    public event Action? Revealed;

    /// <summary>Holds the card's face.</summary>
    public Widget Front { get; } = new();

    public bool IsCardInPlace { get; private set; }

    protected Widget Card { get; } = new() { Alpha = 0 };

    private float TurnStart => RiseSeconds + suspense;

    public void Prepare(RarityLevels rarity, bool isTall)
    {
        suspense = SuspenseByRarity[(int)rarity];
        aura.Color = RarityColors.Lookup(rarity);
        back.Sprite = SpriteCatalog.Current.Get(isTall ? "cards/tall-back" : "cards/card-back");
    }

    /// <summary>Hides the card until its next flight.</summary>
    public virtual void Restart()
    {
        time = null;
        IsCardInPlace = false;
        Card.Alpha = 0;
        Front.Alpha = 0;
        back.Active = true;
    }

    public void Fly()
    {
        if (time is null)
            MoveTo(0);
    }

    public void TriggerAnimationEnd()
    {
        if (!IsCardInPlace)
            MoveTo(TurnStart + TurnSeconds);
    }

    protected virtual void OnCardInPlace() => IsCardInPlace = true;

    protected override void OnAttach()
    {
        Owner.AddChild(Card.Pin(Anchor.Center)
            .Holding(aura.Pin(Anchor.Center), Front.Pin(Anchor.Center), back.Pin(Anchor.Center)));
        Restart();
    }

    protected override void OnUpdate()
    {
        if (time is { } now && !IsCardInPlace)
            MoveTo(now + (float)FrameTime.Delta);
    }

    private void MoveTo(float now)
    {
        time = now;
        float rise = Ease.OutCubic.At(Math.Min(1, now / RiseSeconds));
        float tension = suspense == 0 ? 0 : Math.Clamp((now - RiseSeconds) / suspense, 0, 1);
        float turn = now >= TurnStart + TurnSeconds ? 1 : Math.Max(0, (now - TurnStart) / TurnSeconds);
        float swell = 1 + (0.12f * MathF.Sin(turn * MathF.PI));
        Card.Alpha = Math.Min(1, rise * 3);
        Card.Offset = new Vector2(0, RiseWay * (rise - 1));
        Card.Scale = new Vector2(Math.Abs(MathF.Cos(turn * MathF.PI)), 1) * swell * float.Lerp(StartZoom, FullZoom, rise);
        Card.Rotation = (-14 * (1 - rise)) + (turn > 0 ? 0 : 4 * suspense * tension * MathF.Sin(now * 55));
        aura.Alpha = suspense == 0 ? 0 : (0.4f + (0.6f * tension)) * (1 - turn);
        aura.Zoom = 0.8f + (tension * (0.2f + (0.5f * suspense)));

        if (turn >= 0.5f && back.Active)
            TriggerCardAppeared();
        if (turn == 1)
            OnCardInPlace();
    }

    private void TriggerCardAppeared()
    {
        back.Active = false;
        Front.Alpha = 1;
        SoundManager.Play("Store-Collect-Reward");
        Revealed?.Invoke();
    }
}
