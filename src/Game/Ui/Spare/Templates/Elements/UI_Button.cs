/*
 * Wraps a text button in a row that subclasses can extend. The caption starts from a text key and
 * can later be replaced by literal text through setText.
 */
namespace Greenstack.Game;

/// <summary>A button with a word on it.</summary>
public class UI_Button : UI_Component
{
    public UI_Button(string? textKey = null, Tone? tone = null)
    {
        mainButton = new TextButton(tone ?? Tone.Green, textKey) { Height = 58 };
        Line = AddChild(new Row { Gap = 12, Children = [mainButton.Flexible()] });
    }

    public TextButton mainButton { get; }

    public UILabel titleText => mainButton.Caption;

    protected Row Line { get; }

    public void setText(string? text)
    {
        // Drops the key first, so that the caption no longer names a text other than the one set
        // next.
        mainButton.Caption.TextID = null;
        titleText.text = text;
    }
}

public sealed class UI_ButtonWithImage : UI_Button
{
    public Image buttonImage => mainButton.Icon;

    public void changeImage(Sprite? sprite)
    {
        buttonImage.Sprite = sprite;
        // Without a sprite the image is switched off rather than left blank.
        buttonImage.Active = sprite is not null;
    }
}
