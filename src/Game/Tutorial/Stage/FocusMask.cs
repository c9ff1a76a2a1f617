namespace Greenstack.Game;

/// <summary>Dims the screen except for a hole with a gold rim, and blocks touches on what is dimmed.</summary>
public sealed class FocusMask : Widget
{
    private const float FadeSeconds = 0.2f;
    private const float Leeway = 6;
    private const float SmallestHole = 44;
    private const float ShrinkWay = 40;
    private const float ShrinkSeconds = 0.25f;

    /// <summary>A hole that moves further than this in one frame counts as a new one.</summary>
    private const float Jump = 90;

    private readonly ColorFill[] shades =
        [.. Enumerable.Range(0, 4).Select(_ => new ColorFill(Palette.Shade) { CatchesPointer = true })];
    private readonly Image corners = new("ui/focus-hole");
    private readonly Image rim = new("ui/focus-frame");
    private IReadOnlyList<Widget> exits = [];
    private Rect? lastHole;
    private float newness;

    public FocusMask()
    {
        Alpha = 0;
        Active = false;
        this.Stretch().Holding(shades).Holding(corners, rim);
    }

    /// <param name="exits">Controls that take touches through the mask.</param>
    public void Show(bool isMasked, Rect? hole, bool blocks, bool isHoleOpen, IReadOnlyList<Widget> exits)
    {
        this.exits = exits;
        float seconds = (float)FrameTime.UnscaledDelta;
        Alpha = Math.Clamp(Alpha + ((isMasked ? seconds : -seconds) / FadeSeconds), 0, 1);
        BlocksRays = blocks;
        corners.CatchesPointer = !isHoleOpen;
        Active = blocks || Alpha > 0;

        // A mask that is fading away keeps its last hole.
        if (!blocks)
            return;
        bool isNew = hole is { } now && (lastHole is not { } last || Vector2.Distance(now.Center, last.Center) > Jump);
        newness = isNew ? 1 : Math.Max(0, newness - (seconds / ShrinkSeconds));
        lastHole = hole;
        Cut(hole is { } area ? Widened(area) : default);
    }

    protected override bool LetsRayIn(Vector2 point)
    {
        foreach (Widget exit in exits)
        {
            if (exit.ScreenRect.Contains(point))
                return false;
        }

        return base.LetsRayIn(point);
    }

    private static void Put(Widget piece, Rect place) =>
        piece.At(place.Left, Screen.Height - place.Top, place.Width, place.Height);

    /// <summary>Rounded to whole units, since the shades would otherwise overlap in a darker seam.</summary>
    private Rect Widened(Rect area)
    {
        Vector2 size = Vector2.Max(area.Size + new Vector2(2 * Leeway), new Vector2(SmallestHole));
        Rect hole = Rect.Around(area.Center, size + new Vector2(ShrinkWay * Ease.InQuad.At(newness))).Intersect(Screen.Bounds);
        return hole.IsEmpty
            ? default
            : Rect.FromEdges(MathF.Round(hole.Left), MathF.Round(hole.Bottom), MathF.Round(hole.Right), MathF.Round(hole.Top));
    }

    private void Cut(Rect hole)
    {
        Put(shades[0], Rect.FromEdges(0, hole.Top, Screen.Width, Screen.Height));
        Put(shades[1], Rect.FromEdges(0, 0, Screen.Width, hole.Bottom));
        Put(shades[2], Rect.FromEdges(0, hole.Bottom, hole.Left, hole.Top));
        Put(shades[3], Rect.FromEdges(hole.Right, hole.Bottom, Screen.Width, hole.Top));
        Put(corners, hole);
        Put(rim, hole);
        corners.Active = rim.Active = !hole.IsEmpty;
    }
}
