namespace Greenstack.Game;

/// <summary>The tapping hand and the bouncing arrow. Each comes from the side on which there is room for it.</summary>
public sealed class TutorialPointer : Widget
{
    private const float HandZoom = 0.9f;
    private const float HandSize = 84;
    private const float ArrowZoom = 1.3f;
    private const float ArrowLength = 92;
    private const double TapSeconds = 0.9;

    // Plain objects carry the pictures, so that they turn and grow around their tips.
    private readonly SceneObject hand = new SceneObject("Hand").With(new SpriteRenderer(Picture("ui/pointer-hand")));
    private readonly SceneObject arrow = new SceneObject("Arrow").With(new SpriteRenderer(Picture("ui/pointer-arrow")));
    private readonly Image halo = new("ui/halo");

    public TutorialPointer()
    {
        Active = false;
        arrow.Zoom = ArrowZoom;
        this.At(0, Screen.Height, 0, 0).Holding(halo.Pin(Anchor.Center), hand, arrow);
    }

    /// <summary>The part of the screen that the pointer and its target cover.</summary>
    public Rect? Area { get; private set; }

    /// <summary>The tip of the hand stays clear of the middle, where the words are.</summary>
    public static Vector2 AimAt(Rect target, PointerKind kind) => kind == PointerKind.Hand
        ? target.Center + (target.Size * new Vector2(IsMirrored(target) ? -0.32f : 0.32f, -0.12f))
        : target.Center;

    public void Show(Rect? target, PointerKind kind)
    {
        Active = target is not null;
        hand.Active = halo.Active = kind == PointerKind.Hand;
        arrow.Active = !hand.Active;
        float phase = (float)(FrameTime.RealNow / TapSeconds % 1);
        Area = target switch
        {
            null => null,
            { } area when hand.Active => area.Union(Tap(area, phase)),
            { } area => area.Union(Bounce(area, phase)),
        };
    }

    /// <summary>Catches the eye of a player who has pressed something else.</summary>
    public void Hop() => this.PunchOffset(new Vector2(0, 30), seconds: 0.5f, vibrato: 6).Unscaled();

    private static Sprite Picture(string name) => SpriteCatalog.Current.Get(name);

    private static bool IsMirrored(Rect target) => target.Center.X + (0.32f * target.Width) > Screen.Width - HandSize;

    private Rect Tap(Rect target, float phase)
    {
        Vector2 tip = AimAt(target, PointerKind.Hand);
        var away = new Vector2(IsMirrored(target) ? -1 : 1, -1);
        hand.Scale = new Vector2(away.X, 1) * HandZoom;
        hand.Position = tip + (away * 10 * MathF.Sin(phase * MathF.PI));
        halo.Offset = tip;
        halo.Zoom = 0.2f + (0.4f * phase);
        halo.Alpha = 1 - phase;
        return Rect.Around(tip + (away * HandSize / 2), new Vector2(HandSize));
    }

    private Rect Bounce(Rect target, float phase)
    {
        (Vector2 away, float rotation) = target switch
        {
            { Top: > Screen.Height - ArrowLength } => (-Vector2.UnitY, 180f),
            { Left: < 20, Bottom: > HUDController.MainBarHeight } => (Vector2.UnitX, -90f),
            _ => (Vector2.UnitY, 0f),
        };
        Vector2 edge = target.Center + (away * target.Size / 2);
        arrow.Rotation = rotation;
        arrow.Position = edge + (away * (10 + (12 * MathF.Sin(phase * MathF.PI))));
        return Rect.Around(edge + (away * ArrowLength / 2), new Vector2(ArrowLength));
    }
}
