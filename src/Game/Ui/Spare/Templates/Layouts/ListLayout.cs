/*
 * Puts a scrolling list into a titled window and makes its elements with a factory. The sealed
 * classes at the end differ only in the holder and the kind of element they pass to the base.
 * Making an element and showing it are separate steps, so a caller has to do both.
 */
namespace Greenstack.Game;

/// <summary>A window with a scrolling list of elements of one kind.</summary>
/// <param name="list">A column or a grid.</param>
public abstract class ListLayout(Widget list, Func<UI_ListElement> objectToInstance) : TitledLayout(WindowFrame.Large)
{
    private const float ListHeight = 480;

    public UI_ListObjects ListComponent { get; } = new(list, ListHeight);

    /// <summary>
    /// An element is entered here when it is made, whether or not it is ever put on show.
    /// </summary>
    public List<UI_ListElement> ListElementCreated { get; } = [];

    public override Widget Build() => Window.Holding(ListComponent);

    public void setInformativeText(string? text) => Title.setTooltipText(text);

    public UI_ListElement InstanceListElement(string title, string subtitle, string description, Sprite? image) =>
        InstanceListElement(new ListElementArgs(title, subtitle, description, image));

    /// <summary>Makes and fills an element, to be handed to <see cref="UI_ListObjects.addComponentToTheList"/>.</summary>
    public UI_ListElement InstanceListElement(ListElementArgs args)
    {
        // The factory has to return a new element on each call, or the lines below would overwrite
        // an earlier one.
        UI_ListElement element = objectToInstance();
        element.setTitle(args.title);
        element.setSubtitle(args.SubtitleText);
        element.setDescriptiveText(args.DescriptiveText);
        element.setImage(args.imageToReplace);
        ListElementCreated.Add(element);
        return element;
    }
}

public sealed class ObjectList() : ListLayout(new Column { Gap = 10 }, () => new UI_ListItem());

public sealed class ItemGrid() : ListLayout(new Grid { Columns = 3, Gap = new Vector2(10) }, () => new UI_Card());

public sealed class CardGrid() : ListLayout(new Grid { Columns = 4, Gap = new Vector2(10) }, () => new UI_CardMini());
