/*
 * Shows a text to send on and copies it when the button is pressed. Share creates the sheet, keeps
 * the full text for copying and shows a version with its link on a line of its own, cut to a
 * limited length. TryCopy is static, so other screens can copy without opening the sheet.
 */
namespace Greenstack.Game;

/// <summary>The desktop's replacement for a share sheet: it shows the text and copies it to the clipboard.</summary>
public sealed class PopupShareSheet : BasePopup
{
    private const float ConfirmationSeconds = 1.5f;
    private const int LongestShownLink = 50;

    private readonly UILabel shown = new(TextStyles.Name with { LineSpacing = 1.25f }) { Wrap = true, Align = TextAlign.Left };
    private readonly TextButton copyButton;
    /// <summary>
    /// The complete text, which is what gets copied; the label may show a shortened link.
    /// </summary>
    private string text = "";

    public PopupShareSheet()
    {
        Entrance = PopupEntrance.SlideUp;
        // Created here because a field initialiser can't refer to the instance method Copy.
        copyButton = new TextButton(Tone.Green, "popup-share-copy", Copy, "ui/sym-copy") { TextSize = 22 };
    }

    public static void Share(string text)
    {
        if (PopupController?.Create<PopupShareSheet>() is not { } sheet)
            return;
        sheet.text = text;
        // Everything from the last "http" on counts as the link. In "Join me http..." it starts at
        // 8, so "Join me" goes on the first line and the rest, in blue, on the second.
        int link = text.LastIndexOf("http", StringComparison.Ordinal);
        sheet.shown.text = link < 0
            ? text
            : $"{text[..link].TrimEnd()}\n"
                + $"<size=14><color=#1f6fd0>{OutsideText.Line(text[link..], LongestShownLink)}</color></size>";
    }

    /// <summary>Copies a text for the player to send on, and tells them if the system's clipboard doesn't accept it.</summary>
    public static bool TryCopy(string text)
    {
        // Comparing with true covers both a missing clipboard and one that refuses the text.
        if (World.Find<IClipboard>()?.Copy(text) != true)
        {
            OverlayMessageManager.Say("message-no-clipboard");
            return false;
        }

        World.Find<IShareRecipients>()?.Receive(text);
        return true;
    }

    protected override Widget Build()
    {
        var words = new Row { Gap = 16, Children = [new Icon("brand/icon-256", 96), shown.Flexible()] };
        return new Panel("ui/frame-full")
        {
            Width = Screen.Width,
            Gap = 16,
            Padding = new Edges(20, 82, 20, 30),
            CatchesPointer = true,
            Children =
            [
                new Image("ui/stripes").Pin(Anchor.Top, 0, -14, Anchor.Center),
                new UILocSheet("popup-share-title", TextStyles.Title with { Size = 23 }).CenterAt(270, 31),
                new CloseCross().CenterAt(506, 31),
                new UILocSheet("popup-share-description", TextStyles.OnDark with { Color = Palette.QuietOnDark }) { Wrap = true },
                new Panel { MinHeight = 150, Padding = new Edges(18, 14, 18, 18) }.Holding(words),
                new Row { Justify = Alignment.Center, Padding = new Edges(0, 10, 0, 0) }.Holding(copyButton.Sized(270, 60)),
            ],
        }.Pin(Anchor.Bottom);
    }

    private void Copy()
    {
        if (!TryCopy(text))
            return;
        Dress("popup-share-copied", "ui/sym-check");
        // Ends the timer of an earlier press. After presses at 0 and 1 seconds, the caption
        // changes back at 2.5 and not at 1.5.
        StopAllRoutines();
        After(ConfirmationSeconds, () => Dress("popup-share-copy", "ui/sym-copy"));
    }

    private void Dress(string textKey, string symbol)
    {
        copyButton.Caption.SetText(textKey);
        copyButton.Icon.SetSprite(symbol);
    }
}
