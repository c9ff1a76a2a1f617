namespace Greenstack.Engine;

/// <summary>A field for one line of text. A tap gives it the keyboard; Enter or a tap elsewhere takes it away.</summary>
public class TextInput : Button
{
    private const float CaretWidth = 2;

    private readonly Label line;
    private readonly Label hint;
    private readonly Label caret;
    private readonly TextBlock beforeCaret;
    private int caretIndex;
    private double editedAt;

    public TextInput(TextStyle style)
    {
        line = new Label("", style) { Align = TextAlign.Left }.Pin(Anchor.Left);
        hint = new Label("", style) { Align = TextAlign.Left, Alpha = 0.45f }.Stretch();
        caret = new Label("|", style).Pin(Anchor.Left, handle: Anchor.Center);
        beforeCaret = new TextBlock { Style = style };
        AddChild(new Widget { Clips = true, MinHeight = style.Size * style.LineSpacing, Children = [hint, line, caret] });
        PressedZoom = 1;
        Pressed += Select;
    }

    /// <summary>The player changed the text.</summary>
    public event Action<string>? Changed;

    /// <summary>The player pressed Enter.</summary>
    public event Action<string>? Submitted;

    public string Text
    {
        get => line.Text;
        set => Show(value, value.Length);
    }

    /// <summary>Stands in the field, faded, while it is empty.</summary>
    public string Placeholder { get => hint.Text; set => hint.Text = value; }

    public int MaxLength { get; set; } = 100;

    /// <summary>Turns what is typed into capitals.</summary>
    public bool InCapitals { get; set; }

    /// <summary>A text that fits stands in the middle.</summary>
    public bool IsCentered { get; init; }

    /// <summary>Shown in place of <see cref="Image.Sprite"/> while the field has the keyboard.</summary>
    public Sprite? FocusedSprite { get; set; }

    public bool IsFocused => UiPointer.Current.Focus == this;

    protected override Sprite? ShownSprite => IsFocused ? FocusedSprite ?? Sprite : Sprite;

    public void Select()
    {
        UiPointer.Current.Focus = this;
        Show(Text, Text.Length);
    }

    internal void ReadKeys(InputState input)
    {
        if (!IsInteractableInScene)
            return;
        string before = Text;
        foreach (char letter in InCapitals ? input.TypedText.ToUpperInvariant() : input.TypedText)
        {
            // An angle bracket would open a tag wherever the text is shown.
            if (Text.Length < MaxLength && !char.IsControl(letter) && !char.IsSurrogate(letter) && letter != '<')
                Show(Text.Insert(caretIndex, letter.ToString()), caretIndex + 1);
        }

        foreach (Key key in input.Keys)
            Edit(key);
        if (Text != before)
            Changed?.Invoke(Text);
        if (input.WentDown(Key.Enter))
        {
            UiPointer.Current.Focus = null;
            Submitted?.Invoke(Text);
        }
    }

    protected override void Poll()
    {
        hint.Active = Text.Length == 0;
        caret.Alpha = IsFocused && (FrameTime.RealNow - editedAt) % 1 < 0.5 ? 1 : 0;
    }

    protected override void OnLaidOut() => Show(Text, caretIndex);

    private void Edit(Key key)
    {
        if (key == Key.Backspace && caretIndex > 0)
            Show(Text.Remove(caretIndex - 1, 1), caretIndex - 1);
        else if (key == Key.Delete && caretIndex < Text.Length)
            Show(Text.Remove(caretIndex, 1), caretIndex);
        else if (key is Key.Left or Key.Right)
            Show(Text, caretIndex + (key == Key.Left ? -1 : 1));
        else if (key is Key.Home or Key.End)
            Show(Text, key == Key.Home ? 0 : Text.Length);
    }

    /// <summary>A line too long for the field slides so that the caret stays in view.</summary>
    private void Show(string text, int index)
    {
        line.Text = text;
        caretIndex = Math.Clamp(index, 0, text.Length);
        editedAt = FrameTime.RealNow;

        // Spaces at the end of a text have no width, so they are measured with a bar behind them.
        beforeCaret.Text = text[..caretIndex] + caret.Text;
        float caretX = beforeCaret.Measure().X - caret.Measure().X + (CaretWidth / 2);
        float room = Size.X - Padding.Horizontal - CaretWidth;
        float spare = IsCentered ? room - (text.Length > 0 ? line : hint).Measure().X : 0;
        float slide = spare > 0 ? spare / 2 : Math.Clamp(room - caretX, -caretX, 0);
        hint.Offset = new Vector2(Math.Max(slide, 0), 0);
        line.Offset = new Vector2(slide, 0);
        caret.Offset = new Vector2(slide + caretX, 0);
    }
}
