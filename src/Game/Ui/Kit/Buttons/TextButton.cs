namespace Greenstack.Game;

/// <summary>A button with a word on it, and perhaps an icon before the word. It is named after its text key.</summary>
public class TextButton : ColorButton
{
    /// <param name="textKey">Null for a caption that the screen writes itself.</param>
    public TextButton(Tone tone, string? textKey, Action? onClick = null, string? icon = null)
        : base(tone, onClick)
    {
        Name = textKey ?? "";
        Padding = new Edges(12, 0, 12, 6);
        Icon = new Icon(icon, 26) { Active = icon is not null };
        Caption = new UILocSheet(textKey);
        AddChild(new Row { Gap = 6, Justify = Alignment.Center, Children = [Icon, Caption] });
    }

    public Icon Icon { get; }

    public UILocSheet Caption { get; }

    public float TextSize
    {
        get;
        set
        {
            field = value;
            Redress();
        }
    } = 20;

    /// <summary>Puts a second line below the caption.</summary>
    public void AddLine(Widget line)
    {
        Caption.Align = TextAlign.Left;
        Caption.Parent?.AddChild(new Column { Justify = Alignment.Center }).Holding(Caption, line);
    }

    protected override void ShowTone(Tone tone) => Caption.Style = TextStyles.On(tone, TextSize);
}
