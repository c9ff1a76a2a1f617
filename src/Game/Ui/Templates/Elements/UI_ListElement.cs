/*
 * Builds the element that list layouts fill: a picture, three labels and a button on a panel, side
 * by side or stacked according to the axis. The setters write straight into these parts, and those
 * for the picture and the button also switch them on or off. The derived classes choose look, axis
 * and picture size; UI_CardMini adds a tick box, and UI_ObjectWithDescription a subtitle that can
 * be hidden.
 */
namespace Greenstack.Game;

/// <summary>A picture with up to three texts and a button. Each part appears when it is given something to show.</summary>
public abstract class UI_ListElement : UI_Component
{
    /// <param name="axis">Whether the words stand beside the picture or below it.</param>
    protected UI_ListElement(string look, Axis axis, float pictureSize)
    {
        TextAlign align = axis == Axis.Horizontal ? TextAlign.Left : TextAlign.Center;
        itemImage = new Icon(null, pictureSize) { Active = false };
        Title = OptionalLabel(TextStyles.Name, align);
        // The with expression makes a copy, so the shared Gain style keeps its own size.
        subtitleText = OptionalLabel(TextStyles.Gain with { Size = 16 }, align);
        DescriptiveText = OptionalLabel(TextStyles.Small, align);
        var words = new Column { Gap = 2, Justify = Alignment.Center, Children = [Title, subtitleText, DescriptiveText] };
        // In a row, the words take the width left between the picture and the button; in a column,
        // the parts follow each other downwards.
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

    public void setText(string? text) => setDescriptiveText(text);

    /// <summary>
    /// Sprite and visibility change together, so null removes the picture from view.
    /// </summary>
    public void setImage(Sprite? sprite) => (itemImage.Sprite, itemImage.Active) = (sprite, sprite is not null);

    public void setButtonText(string? text)
    {
        Button.setText(text);
        // A null or empty text hides the button, so it never stands there without words.
        Button.Active = !string.IsNullOrEmpty(text);
    }
}

public sealed class UI_ListItem() : UI_ListElement(Panel.Row, Axis.Horizontal, 56);

public class UI_Card(float pictureSize = 90) : UI_ListElement(Panel.Tile, Axis.Vertical, pictureSize);

/// <summary>A small card that can be ticked.</summary>
public sealed class UI_CardMini : UI_Card
{
    public UI_CardMini()
        : base(pictureSize: 48) => AddChild(Toggle.Pin(Anchor.TopRight, -6, 6, Anchor.Center));

    public Toggle Toggle { get; } = new CheckBox();
}

/// <summary>A picture with an explanation. Showing the subtitle makes room for a long one.</summary>
public sealed class UI_ObjectWithDescription(Axis axis = Axis.Horizontal, float pictureSize = 40)
    : UI_ListElement(Panel.Inset, axis, pictureSize)
{
    private const float SubtitleRoom = 100;

    /// <summary>
    /// Starts as true without touching the label, so hideSubtitle(true) on a new object returns at
    /// once.
    /// </summary>
    public bool isSubtitleHidden { get; private set; } = true;

    public void hideSubtitle(bool set)
    {
        // Without this check, showing the subtitle twice would add the extra room twice.
        if (set == isSubtitleHidden)
            return;
        isSubtitleHidden = set;
        // Size.Y is read next, so the layout has to be brought up to date first.
        ForceLayout();
        // An element 80 high becomes 180 when the subtitle is shown; hiding it drops the fixed
        // height.
        Height = set ? null : Size.Y + SubtitleRoom;
        // Removes any condition on the label, so that Active alone decides from here on.
        subtitleText.VisibleWhen = null;
        subtitleText.Active = !set;
    }
}

/// <summary>
/// An argument left out is an empty text or a null picture, which ListLayout passes on to the
/// setters as nothing to show.
/// </summary>
public sealed record ListElementArgs(
    string title = "", string SubtitleText = "", string DescriptiveText = "", Sprite? imageToReplace = null);
