namespace Greenstack.Engine;

/// <summary>
/// A rich text. It is as large as its text unless it is given a size. Where there is too little room, the text shrinks.
/// </summary>
public class Label : Widget
{
    private const float SmallestSize = 12;

    private readonly TextBlock block = new() { MinSize = SmallestSize };

    public Label(string text = "", TextStyle? style = null)
    {
        block.Text = text;
        block.Style = style ?? block.Style;
    }

    /// <param name="source">Asked every frame, so it must build no string; for figures see <see cref="NumberLabel"/>.</param>
    public Label(Func<string> source, TextStyle? style = null)
        : this("", style) => Source = source;

    public string Text
    {
        get => block.Text;
        set
        {
            if (block.Text == value)
                return;
            block.Text = value;
            if (Width is null || Height is null)
                InvalidateLayout();
        }
    }

    /// <summary>Sets <see cref="Text"/> every frame in sight.</summary>
    public Func<string>? Source { get; set; }

    public TextStyle Style
    {
        get => block.Style;
        set
        {
            if (block.Style == value)
                return;
            block.Style = value;
            InvalidateLayout();
        }
    }

    /// <summary>Multiplies letters and outline; not premultiplied.</summary>
    public Color Tint { get; set; } = Color.White;

    public TextAlign Align { get => block.Align; set => block.Align = value; }

    public bool Wrap
    {
        get => block.Wrap;
        set
        {
            block.Wrap = value;
            InvalidateLayout();
        }
    }

    /// <inheritdoc cref="TextBlock.MinSize"/>
    public float MinSize { get => block.MinSize; set => block.MinSize = value; }

    /// <summary>The text sticks out of the rectangle even at its smallest size.</summary>
    public bool Overflows => Text.Length > 0 && block.Overflows(Rect.Shrink(Padding).Size);

    /// <summary>Sets <see cref="Text"/> without making a string: for figures that change all the time.</summary>
    public void SetText(ReadOnlySpan<char> text)
    {
        if (block.SetText(text) && (Width is null || Height is null))
            InvalidateLayout();
    }

    internal override bool CanShrink(Axis axis) => axis == Axis.Horizontal && Width is null;

    protected override void Poll()
    {
        if (Source is not null)
            Text = Source();
    }

    protected override Vector2 MeasureContent(float availableWidth) =>
        block.Measure(availableWidth - Padding.Horizontal) + new Vector2(Padding.Horizontal, Padding.Vertical);

    protected override void Draw(DrawList list) => block.Draw(list, LocalToWorld, Rect.Shrink(Padding), Tint);
}
