/*
 * Shows a card element above one button that closes the screen; CraftTablePrototype turns the
 * layout into a popup.
 */
namespace Greenstack.Game;

/// <summary>A draft of a screen that combines two cards.</summary>
public sealed class CraftTable() : TitledLayout(WindowFrame.Medium, "prototype-craft-title")
{
    public UI_CardEvolve AdviceObject { get; } = new();

    public UI_Button ConfirmationButton { get; } = new("label-ok");

    public override Widget Build()
    {
        // Each run of Build subscribes Hide again, so Build should run once per layout.
        ConfirmationButton.mainButton.Clicked += Hide;
        return Window.Holding(AdviceObject, ConfirmationButton);
    }

    public void setButtonText(string? text) => ConfirmationButton.setText(text);
}

public sealed class CraftTablePrototype : LayoutPopup<CraftTable>;
