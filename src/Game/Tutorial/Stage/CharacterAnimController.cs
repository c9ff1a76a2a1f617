namespace Greenstack.Game;

/// <summary>
/// The advisor with a name plate and a speech bubble: large when alone, otherwise small and clear of what is being shown.
/// </summary>
public sealed class CharacterAnimController : Widget
{
    private const float SlideSeconds = 0.25f;
    private const float SlideWay = 380;
    private const float SecondsALetter = 0.04f;

    /// <summary>The advisor stays on the screen during a pause this short, such as between two steps.</summary>
    private const double Lingering = 0.12;

    private static readonly Pose Large = new(1.1f, 170, 300, new Vector2(188, 484), 340, 22);
    private static readonly Pose Small = new(0.76f, 118, 212, new Vector2(198, 226), 330, 19);

    /// <summary>
    /// The heights at which the small advisor may stand, from the top of the screen. The first
    /// free one is used. The very first lies on the main buttons.
    /// </summary>
    private static readonly float[] FootLines = [900, 720, 430];

    private readonly Widget group = new Widget().At(0, 0, Screen.Width, 0);
    private readonly Widget figure = new Widget().At(0, 0, 0, 0);
    private readonly BustPuppet m_character = new("wendrick");
    private readonly WendrikAnimationHelper talk;
    private readonly Widget stand = new();
    private readonly Image glow = new("ui/glow") { Color = Palette.Hex(0xd9c2ff) };
    private readonly Image plate = new("ui/title-ribbon-teal");
    private readonly UILocSheet nameLabel = new(null, TextStyles.Title with { Size = 21 });
    private readonly Image m_textBubble =
        new("ui/bubble-left") { Padding = new Edges(22, 19, 22, 21), Pivot = new Vector2(0.1f, 0) };
    private readonly UILocSheet m_label = new(null) { Wrap = true, Align = TextAlign.Left };
    private readonly Pill pill = new(new UILocSheet("label-tap-to-go-on", TextStyles.OnDark with { Size = 13.5f }));
    private (Line Line, Pose Pose, float FootLine)? shown;
    private double lastWanted;
    private float presence;

    public CharacterAnimController()
    {
        talk = new WendrikAnimationHelper(m_character);
        Active = false;
        figure.Holding(glow, stand.Holding(new SceneObject("Character").With(m_character).With(talk)), plate.Holding(nameLabel));
        m_textBubble.Named("TextBubble").Holding(m_label, pill.Pin(Anchor.BottomRight, -16, 2, Anchor.Right));
        this.Stretch().AddChild(group).Holding(figure, m_textBubble);
    }

    /// <summary>The part of the screen that the advisor and the bubble cover; empty while nobody speaks.</summary>
    public Rect Area => shown is var (_, _, footLine) && Active ? BandAt(footLine) : default;

    /// <param name="areButtonsInUse">Keeps the advisor off the main buttons.</param>
    public void Show(Line? line, Rect? keepClear, bool showsPill, bool areButtonsInUse)
    {
        float seconds = (float)FrameTime.UnscaledDelta;

        // A tap on the name mustn't reach the button behind it, unless the advisor is leaving.
        plate.CatchesPointer = line is not null && !areButtonsInUse;
        if (line is { } said && m_character.IsLoaded)
        {
            lastWanted = FrameTime.RealNow;
            Speak(
                said,
                keepClear is null ? Large : Small,
                keepClear is { } area ? FindFootLine(area, FootLines.AsSpan(areButtonsInUse ? 1 : 0)) : FootLines[0]);
        }

        bool isStaying = shown is not null && FrameTime.RealNow - lastWanted <= Lingering;
        presence = Math.Clamp(presence + ((isStaying ? seconds : -seconds) / SlideSeconds), 0, 1);
        Active = presence > 0;
        if (!Active && !isStaying)
            shown = null;
        figure.Offset = new Vector2(SlideWay * (Ease.OutCubic.At(presence) - 1), 0);
        m_textBubble.Active = isStaying;
        pill.Alpha = showsPill ? Math.Min(1, pill.Alpha + (seconds / SlideSeconds)) : 0;
    }

    public void ChangeAnimation(CharacterName name, Humor humor)
    {
        string who = name.ToString().ToLowerInvariant();
        m_character.Show(who, humor.ToString().ToLowerInvariant());
        nameLabel.SetText($"advisor-{who}");
        plate.SetSprite(name switch
        {
            CharacterName.Wendrick => "ui/title-ribbon-teal",
            CharacterName.Pell => "ui/title-ribbon-violet",
            _ => "ui/title-ribbon-gold",
        });
    }

    public void ChangeTextFromLocSheet(string _idOfText, string? value = null)
    {
        m_label.SetText(_idOfText, value is null ? [] : [value]);
        talk.Talk(m_label.Text.Length * SecondsALetter);
        m_textBubble.KillTweens();
        m_textBubble.TweenZoom(1, SlideSeconds).From(presence > 0 ? 0.85f : 0).Eased(Ease.OutBack).Unscaled();
    }

    public void SetCharacterAndBubbleYPos(float _yPos) => group.At(0, _yPos);

    private static Rect BandAt(float footLine) => new(0, Screen.Height - footLine - 44, Screen.Width, 44 + 345);

    private float FindFootLine(Rect keepClear, ReadOnlySpan<float> places)
    {
        // The advisor prefers to stay put, since a hole that glides would otherwise send it back and forth.
        float best = shown is var (_, pose, present) && pose == Small && places.Contains(present) ? present : places[0];
        foreach (float footLine in places)
        {
            if (Covered(footLine) < Covered(best))
                best = footLine;
        }

        return best;

        float Covered(float footLine) => Math.Max(0, BandAt(footLine).Intersect(keepClear).Height);
    }

    private void Speak(Line line, Pose pose, float footLine)
    {
        if (shown == (line, pose, footLine))
            return;
        if (shown is not var (before, oldPose, oldFootLine)
            || (before.Character, oldPose, oldFootLine) != (line.Character, pose, footLine))
            presence = 0;
        shown = (line, pose, footLine);
        SetCharacterAndBubbleYPos(footLine);
        Arrange(pose);
        ChangeAnimation(line.Character, line.Humor);
        ChangeTextFromLocSheet(line.TextID, line.Value);
    }

    private void Arrange(Pose pose)
    {
        stand.At(pose.X, 0, 0, 0).Zoom = pose.Zoom;
        glow.CenterAt(pose.X, -210 * pose.Zoom).Sized(520 * pose.Zoom).Alpha = 0.55f;
        plate.At(pose.X, -6, Anchor.Top).Sized(pose.PlateWidth, 46);
        m_textBubble.At(pose.Bubble.X, -pose.Bubble.Y, Anchor.BottomLeft).Wide(pose.BubbleWidth);
        m_label.Style = TextStyles.OnPaper(pose.TextSize, FontWeight.SemiBold) with { LineSpacing = 1.27f };
        m_label.MaxHeight = (4 * 1.27f * pose.TextSize) + 2;
    }

    /// <param name="Bubble">Its lower left corner, from the left edge and above the foot line.</param>
    private sealed record Pose(float Zoom, float X, float PlateWidth, Vector2 Bubble, float BubbleWidth, float TextSize);
}
