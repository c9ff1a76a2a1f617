namespace Greenstack.Game;

/// <summary>
/// The crate's own animation: it drops in and waits in the middle of the screen; at the first tap it trembles, bursts open and
/// makes room for the cards. Its pose depends only on two clocks, so a tap can move it forward at any moment.
/// </summary>
public sealed class CrateAnimationController(SkinnedCrateIcon crate) : BaseComponent
{
    private const float FallSeconds = 0.3f;
    private const float StrainSeconds = 0.5f;
    private const float RetreatSeconds = 0.28f;
    private const float FallWay = 700;
    private const float WaitingZoom = 2.2f;
    private const float OpenZoom = 1.08f;

    /// <summary>How much higher the closed crate stands than the open one.</summary>
    private const float WaitingHeight = 210;

    private static readonly Curve LandingSquash = new((0, 0), (0.07f, 0.2f, Ease.OutQuad), (0.2f, -0.08f), (0.34f, 0));
    private static readonly Curve Fidget = new((1.3f, 0), (1.4f, 2.5f), (1.52f, -2.5f), (1.64f, 1.5f), (1.76f, 0), (2, 0));

    private float time;
    private float openingTime;
    private bool hasBurst;
    private bool hasMadeRoom;

    /// <summary>Raised when the lid flies open.</summary>
    public event Action? Burst;

    /// <summary>Raised when the crate has made room for the first card.</summary>
    public event Action? Opened;

    public bool HasCrateAppeared { get; private set; }

    /// <summary>True from the first tap on.</summary>
    public bool HasCrateBeenOpened { get; private set; }

    public void TriggerCrateOpen()
    {
        HasCrateBeenOpened = true;
        time = Math.Max(time, FallSeconds);
    }

    public void FinishOpening()
    {
        if (HasCrateBeenOpened && !hasMadeRoom)
            Advance(StrainSeconds + RetreatSeconds);
    }

    protected override void OnAttach() => Advance(0);

    protected override void OnUpdate()
    {
        if (!hasMadeRoom)
            Advance((float)FrameTime.Delta);
    }

    private void Advance(float seconds)
    {
        time += seconds;
        if (HasCrateBeenOpened)
            openingTime += seconds;
        float retreat = Math.Clamp((openingTime - StrainSeconds) / RetreatSeconds, 0, 1);
        Pose(strain: openingTime < StrainSeconds ? openingTime / StrainSeconds : 0, retreat);

        if (!HasCrateAppeared && time >= FallSeconds)
            OnCrateAppeared();
        if (!hasBurst && openingTime >= StrainSeconds)
        {
            hasBurst = true;
            Burst?.Invoke();
        }
        if (retreat == 1)
        {
            hasMadeRoom = true;
            Opened?.Invoke();
        }
    }

    private void Pose(float strain, float retreat)
    {
        float closeness = 1 - Ease.InOutCubic.At(retreat);
        Owner.Zoom = float.Lerp(OpenZoom, WaitingZoom, closeness);
        (Owner as Widget)?.Offset = new Vector2(0, WaitingHeight * closeness);

        float height = FallWay * (1 - Ease.InQuad.At(Math.Min(1, time / FallSeconds)));
        float squash = HasCrateBeenOpened
            ? (0.16f * strain) - (0.14f * MathF.Sin(retreat * MathF.PI))
            : LandingSquash.Evaluate(time - FallSeconds);
        crate.Figure.Offset = new Vector2(0, height / Owner.Zoom);
        crate.Figure.Scale = new Vector2(1 + (squash * 0.6f), 1 - squash);
        crate.Figure.Rotation =
            HasCrateBeenOpened ? 5 * strain * MathF.Sin(openingTime * 60) : Fidget.Evaluate(time % Fidget.Duration);
        crate.HighlightImage.Zoom = 0.9f + (0.6f * strain);
    }

    private void OnCrateAppeared()
    {
        HasCrateAppeared = true;
        if (crate.Skin is { } skin)
            SoundManager.Play(skin.SoundReveal);
    }
}
