namespace Greenstack.Game;

/// <summary>A title, a message and "OK". A long message scrolls.</summary>
public sealed class PopupMessage : BasePopup
{
    private readonly Window window = new(WindowFrame.Medium) { MaxHeight = 700, Padding = new Edges(26, 64, 26, 40) };

    /// <summary>Most messages come unasked and only once, and a click meant for the shop mustn't close them unread.</summary>
    public PopupMessage() => TapAnywhereToHide = false;

    public UILabel TitleLabel => window.Title;

    public UILabel MessageLabel { get; } = new(TextStyles.OnPaper(17) with { LineSpacing = 1.4f }) { Wrap = true, Padding = 10 };

    /// <summary>Takes finished texts, not keys. Outside the play scene nothing happens.</summary>
    public static void Show(string? title, string? message)
    {
        if (PopupController.Instance?.Create<PopupMessage>() is not { } popup)
            return;
        popup.TitleLabel.text = title;
        popup.MessageLabel.text = message;
    }

    protected override Widget Build() => window.Holding(
        new ScrollList(MessageLabel),
        new TextButton(Tone.Green, "label-ok", Hide).Tall(58));
}
