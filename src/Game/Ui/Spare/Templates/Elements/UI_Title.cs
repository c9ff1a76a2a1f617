/*
 * Builds a heading from a title, a subtitle line and a tip that starts folded. Given a window, it
 * takes over that window's title label and close button and pins the back button to the window;
 * alone, it makes its own label and has no close button. The plain text setters go through Show,
 * which switches a holder by whether the text is empty.
 */
namespace Greenstack.Game;

public abstract class UI_Header : UI_Component, iAbleToClose
{
    public Button? CloseButton { get; set; }
}

/// <summary>A title with a subtitle and a tip that a button unfolds, either a window's or a heading of its own.</summary>
public sealed class UI_Title : UI_Header
{
    /// <param name="window">Lends its title and its close button.</param>
    public UI_Title(Window? window = null)
    {
        titleText = window?.Title ?? AddChild(new UILocSheet(null, TextStyles.Heading));
        CloseButton = rightButton = window?.CloseButton;
        upperButton = new GameButton("ui/btn-info", toggleInfoTip).ShownWhen(() => toolTipText.text.Length > 0);
        tooltipGameobject = new Panel(Panel.Inset) { Active = false, Children = [toolTipText] };
        SubtitleGameobject = new Row { Active = false, Justify = Alignment.Center, Children = [SubtitleText, upperButton] };
        this.Holding(SubtitleGameobject, tooltipGameobject);
        (window ?? (Widget)this).AddChild(leftButton.Pin(Anchor.TopLeft, 12, 8, Anchor.Center));
    }

    public UILabel titleText { get; }

    public UILabel SubtitleText { get; } = new(TextStyles.Name);

    public UILabel toolTipText { get; } = new(TextStyles.Small) { Wrap = true };

    /// <summary>
    /// Holds both the subtitle and the tip's button. setSubtitle and setTooltipText each switch it,
    /// so the last call decides.
    /// </summary>
    public Widget SubtitleGameobject { get; }

    public Widget tooltipGameobject { get; }

    /// <summary>Appears with its first action.</summary>
    public Button leftButton { get; } = new GameButton("ui/btn-back") { Active = false };

    public Button? rightButton { get; }

    public Button upperButton { get; }

    public bool infoTipBeingShown => tooltipGameobject.Active;

    public void setTitle(string? text) => Show(titleText, text, titleText);

    /// <summary>
    /// An id without text leaves the title as it was and hides the subtitle line instead.
    /// </summary>
    public void setTitle(i18nData text)
    {
        if (text.getStringByID() is { Length: > 0 } title)
            titleText.text = title;
        else
            SubtitleGameobject.Active = false;
    }

    public void setSubtitle(string? text) => Show(SubtitleText, text, SubtitleGameobject);

    /// <summary>Shows the subtitle's line, on which the tip's button stands.</summary>
    public void setTooltipText(string? text) => Show(toolTipText, text, SubtitleGameobject);

    public void toggleInfoTip() => tooltipGameobject.Active = !infoTipBeingShown;

    public void addLeftButtonAction(Action action)
    {
        leftButton.Active = true;
        leftButton.Clicked += action;
    }

    /// <summary>
    /// Does nothing when there is no right button, as in a heading without a window.
    /// </summary>
    public void addRightButtonAction(Action action) => rightButton?.Clicked += action;

    private static void Show(UILabel label, string? text, Widget holder)
    {
        holder.Active = !string.IsNullOrEmpty(text);
        // An empty text only hides the holder; the label keeps its previous words.
        if (!holder.Active)
            return;
        (label as UILocSheet)?.TextID = null;
        label.text = text;
    }
}
