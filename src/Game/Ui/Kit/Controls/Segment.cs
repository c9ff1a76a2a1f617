namespace Greenstack.Game;

/// <summary>A choice of two or three words, side by side or stacked. A gold plate slides to the chosen one.</summary>
public sealed class Segment : Image
{
    public const string Sound = "Toggle-Max-Upgrade";

    private const float SlideSeconds = 0.15f;

    private static readonly TextStyle ChosenStyle = TextStyles.On(Tone.Gold, 16);
    private static readonly TextStyle OtherStyle = new() { Size = 17, Weight = FontWeight.SemiBold, Color = Palette.QuietOnDark };

    private readonly Func<int> chosen;
    private readonly Axis axis;
    private readonly Image plate = new("ui/segment-on") { IsPlaced = true };
    private readonly List<UILocSheet> words = [];
    private float? platePlace;

    /// <summary>Each choice is a button named after its text key.</summary>
    public Segment(string[] textKeys, Func<int> chosen, Action<int> choose, Axis axis = Axis.Horizontal)
        : base("ui/segment")
    {
        this.chosen = chosen;
        this.axis = axis;
        LineLayout line = axis == Axis.Horizontal ? new Row() : new Column();
        line.Align = Alignment.Stretch;
        foreach (string key in textKeys)
        {
            int index = words.Count;
            words.Add(new UILocSheet(key, OtherStyle) { Padding = new Edges(4, 0, 4, 3) });
            var choice = new GameButton(() => choose(index)) { Name = key, ClickSound = Sound };
            line.AddChild(choice.Flexible().Holding(words[index]));
        }

        AddChild(plate);
        AddChild(line);
    }

    protected override void Poll()
    {
        int goal = chosen();
        float step = (float)FrameTime.UnscaledDelta / SlideSeconds;
        float place = platePlace is { } now ? Math.Clamp(goal, now - step, now + step) : goal;
        if (place == platePlace)
            return;
        platePlace = place;

        // The anchors refer to the whole track, but the choices are inside its padding, so the margins shift along.
        float from = place / words.Count;
        float to = (place + 1) / words.Count;
        float before = Padding.Left * (1 - (2 * from));
        float after = Padding.Left * ((2 * to) - 1);
        bool isLying = axis == Axis.Horizontal;
        plate.AnchorMin = isLying ? new Vector2(from, 0) : new Vector2(0, 1 - to);
        plate.AnchorMax = isLying ? new Vector2(to, 1) : new Vector2(1, 1 - from);
        plate.Margin = isLying ? Padding with { Left = before, Right = after } : Padding with { Top = before, Bottom = after };
        for (int i = 0; i < words.Count; i++)
            words[i].Style = i == (int)MathF.Round(place) ? ChosenStyle : OtherStyle;
    }
}
