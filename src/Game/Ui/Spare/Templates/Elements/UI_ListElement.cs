/*
 * Builds the shared body of cards, list items and described objects: a panel with a picture, a
 * column of texts and a button. The axis chooses between a row and a column and sets the text
 * alignment to match. Subclasses pass only look, axis and picture size, and callers fill the parts
 * through the setters. The labels show themselves by whether they have text, while the picture and
 * the button are switched by their setters.
 */
namespace Greenstack.Game;

/// <summary>A picture with up to three texts and a button. Each part appears when it is given something to show.</summary>
public abstract class UI_ListElement : UI_Component
{
    /// <param name="axis">Whether the words are next to the picture or below it.</param>
    protected UI_ListElement(string look, Axis axis, float pictureSize)
    {
        TextAlign align = axis == Axis.Horizontal ? TextAlign.Left : TextAlign.Center;
        // Starts inactive, like the button, until setImage is given a sprite.
        itemImage = new Icon(null, pictureSize) { Active = false };
        Title = OptionalLabel(TextStyles.Name, align);
        subtitleText = OptionalLabel(TextStyles.Gain with { Size = 16 }, align);
        DescriptiveText = OptionalLabel(TextStyles.Small, align);
        var words = new Column { Gap = 2, Justify = Alignment.Center, Children = [Title, subtitleText, DescriptiveText] };
        // Side by side, the words take the remaining width and the button has a width of 120;
        // stacked, neither is set here.
        Widget parts = axis == Axis.Horizontal
            ? new Row { Gap = 12, Children = [itemImage, words.Flexible(), Button.Wide(120)] }
            : new Column { Gap = 6, Children = [itemImage, words, Button] };
        AddChild(new Panel(look).Flexible().Holding(parts));
    }

    public Image itemImage { get; }

    public UILabel Title { get; }

    public UILabel subtitleText { get; }

    public UILabel DescriptiveText { get; }

    public UI_Button Button { get; } = new() { Active = false };

    public NameAndComponent[] DependenceComponents { get; init; } = [];

    public void setTitle(string? text) => Title.text = text;

    public void setSubtitle(string? text) => subtitleText.text = text;

    public void setDescriptiveText(string? text) => DescriptiveText.text = text;

    /// <summary>
    /// Another name for setDescriptiveText; both write the same label.
    /// </summary>
    public void setText(string? text) => setDescriptiveText(text);

    public void setImage(Sprite? sprite)
    {
        itemImage.Sprite = sprite;
        itemImage.Active = sprite is not null;
    }

    public void setButtonText(string? text)
    {
        Button.setText(text);
        // Null and empty text both hide the button, so clearing the text also removes it.
        Button.Active = !string.IsNullOrEmpty(text);
    }
}

public sealed class UI_ListItem() : UI_ListElement(Panel.Row, Axis.Horizontal, 56);
