/*
 * Keeps advice and buttons in two separate columns, so all the advice stays above all the buttons.
 * Each create method appends a new element, remembers it as the latest and sets its text. Clearing
 * empties both columns.
 */
namespace Greenstack.Game;

/// <summary>Any number of pieces of advice, and below them their buttons.</summary>
public sealed class UI_AdviceAndButton : UI_Component
{
    public UI_AdviceAndButton() => this.Holding(AdviceAnchor, ButtonAndImage);

    public Column AdviceAnchor { get; } = new() { Gap = 6 };

    public Column ButtonAndImage { get; } = new() { Gap = 6 };

    /// <summary>
    /// Refers to the piece created last; earlier ones stay in the column but are no longer
    /// reachable here.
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
        // Copied into an array first, so that destroying children cannot disturb the collection
        // being walked.
        foreach (SceneObject child in (SceneObject[])[.. AdviceAnchor.Children, .. ButtonAndImage.Children])
            child.DestroyNow();
    }
}
