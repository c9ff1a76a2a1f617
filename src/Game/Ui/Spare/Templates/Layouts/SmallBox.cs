/*
 * Stacks a picture with advice above a confirmation button and passes texts and pictures on to
 * them. The button given to the constructor decides whether there is a second one.
 */
namespace Greenstack.Game;

/// <summary>A title, a picture with advice, and one button or two.</summary>
public sealed class SmallBox(UI_Button confirmationButton) : TitledLayout(WindowFrame.Medium)
{
    public SmallBox()
        : this(new UI_Button("label-ok"))
    {
    }

    public UI_ObjectWithDescription AdviceObject { get; } = new(Axis.Vertical, pictureSize: 110);

    public UI_Button ConfirmationButton => confirmationButton;

    public override Widget Build() => Window.Holding(AdviceObject, ConfirmationButton);

    public void setImage(Sprite? sprite) => AdviceObject.setImage(sprite);

    public void setAdviceText(string? text) => AdviceObject.setDescriptiveText(text);

    public void setButtonText(string? text) => ConfirmationButton.setText(text);

    /// <summary>
    /// Takes effect only if the button implements iHasNegativeAction; with another kind the text is
    /// dropped silently.
    /// </summary>
    public void setSecundaryButtonText(string? text) => (ConfirmationButton as iHasNegativeAction)?.NegativeButton.setText(text);
}
