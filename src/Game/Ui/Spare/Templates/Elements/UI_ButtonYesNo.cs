/*
 * Puts a red second button before the inherited main one and offers it as the negative action.
 */
namespace Greenstack.Game;

public sealed class UI_ButtonYesNo : UI_Button, iHasNegativeAction
{
    /// <summary>
    /// Index 0 places it ahead of the main button, which the base constructor added.
    /// </summary>
    public UI_ButtonYesNo() => Line.AddChild(SecundaryButton.Flexible()).SetSiblingIndex(0);

    public UI_Button SecundaryButton { get; } = new(tone: Tone.Red);

    public UI_Button NegativeButton => SecundaryButton;

    public void setSecundaryButtonText(string? text) => SecundaryButton.setText(text);
}
