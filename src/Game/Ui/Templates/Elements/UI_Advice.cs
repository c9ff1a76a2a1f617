/*
 * Shows advice in three forms: a wrapping text on an inset panel, the same with a picture before
 * it, and a container that stacks such pieces above their buttons. The container's create methods
 * append to two columns and remember only the newest piece of each. clearAdviceAndButtonObjects
 * empties both columns.
 */
namespace Greenstack.Game;

/// <summary>A quiet line of advice.</summary>
public class UI_AdviceLittle : UI_Component
{
    public UI_AdviceLittle()
    {
        Line = new Row { Gap = 10, Children = [adviceText.Flexible()] };
        AddChild(new Panel(Panel.Inset).Holding(Line));
    }

    public UILabel adviceText { get; } = new(TextStyles.Small) { Wrap = true };

    /// <summary>
    /// Open to derived classes, so that UI_Advice can add its picture to the same row as the text.
    /// </summary>
    protected Row Line { get; }

    public void setText(string? text) => adviceText.text = text;
}

/// <summary>Advice behind a picture.</summary>
public sealed class UI_Advice : UI_AdviceLittle
{
    /// <summary>
    /// The base constructor has already put the text into the row, so the picture has to move to
    /// index 0.
    /// </summary>
    public UI_Advice() => Line.AddChild(mainImage).SetSiblingIndex(0);

    public Image mainImage { get; } = new Icon("icons/info", 36);

    public void setImage(Sprite? sprite) => mainImage.Sprite = sprite;
}

/// <summary>Any number of pieces of advice, and below them their buttons.</summary>
public sealed class UI_AdviceAndButton : UI_Component
{
    public UI_AdviceAndButton() => this.Holding(AdviceAnchor, ButtonAndImage);

    public Column AdviceAnchor { get; } = new() { Gap = 6 };

    public Column ButtonAndImage { get; } = new() { Gap = 6 };

    /// <summary>
    /// Read through OrNull, because clearing destroys the object without resetting this reference.
    /// </summary>
    public UI_Advice? adviceReference { get => field.OrNull(); private set; }

    public UI_ButtonWithImage? buttonWithImageReference { get => field.OrNull(); private set; }

    public void createAdvice(string? text) => (adviceReference = AdviceAnchor.AddChild(new UI_Advice())).setText(text);

    public void createButtonWithImage(string? textButton) =>
        (buttonWithImageReference = ButtonAndImage.AddChild(new UI_ButtonWithImage())).setText(textButton);

    public void addAdviceAndButton(string? adviceText, string? buttonText)
    {
        createAdvice(adviceText);
        createButtonWithImage(buttonText);
    }

    public void clearAdviceAndButtonObjects()
    {
        // Both child lists are copied into one array first, so the loop doesn't walk a collection
        // that DestroyNow changes.
        foreach (SceneObject child in (SceneObject[])[.. AdviceAnchor.Children, .. ButtonAndImage.Children])
            child.DestroyNow();
    }
}
