/*
 * Lays out one story: a wide picture goes above the words, another one beside them, and without a
 * picture the words stand alone. The constructor picks the layout, and Words builds the text
 * column with its optional highlight, footnote and button. Pressing the button leads to Follow,
 * which either opens the story's link or raises its message for NewsManager.
 */
namespace Greenstack.Game;

/// <summary>One story of a page.</summary>
public sealed class StoryCard : Panel
{
    private const int LongestTitle = 60;
    private const int LongestCaption = 20;
    /// <summary>
    /// A picture must be more than this many times as wide as it is high to be a banner: 401 by 200
    /// is one, 400 by 200 isn't.
    /// </summary>
    private const float BannerProportion = 2;

    public StoryCard(PageStory story)
    {
        Gap = 10;
        Sprite? picture = SpriteCatalog.Current.Find(story.Picture);
        bool isBanner = picture is not null && picture.Bounds.Width > picture.Bounds.Height * BannerProportion;
        Column words = Words(story, isBanner);
        if (isBanner)
            this.Holding(new Image(picture).Wide(486).Holding(new Image("ui/picture-frame").Stretch()), words);
        else if (picture is not null)
            AddChild(new Row { Gap = 14, Align = Alignment.Stretch }.Holding(Thumbnail(picture), words.Flexible()));
        else
            AddChild(words);
        if (story.IsNew)
            AddChild(Ribbon.New("page-new").Pin(Anchor.TopRight, -64, 0, Anchor.Center));
    }

    private static Stage Thumbnail(Sprite picture) => new Stage(raysSize: 320) { Width = 128, MinHeight = 128 }
        .Holding(new Icon(null, 100) { Sprite = picture }.Pin(Anchor.Center));

    private static Column Words(PageStory story, bool isLead)
    {
        Column words = new Column { Gap = 5, Padding = new Edges(isLead ? 6 : 2, 2, 2, 0) }.Holding(
            Paragraph(PageDocument.Words(story.Title, LongestTitle), TextStyles.Heading with { Size = isLead ? 22 : 19 }),
            Paragraph(PageDocument.Words(story.Text, OutsideText.LongestMessage), TextStyles.Body));
        // Unlike the other words, the highlight isn't looked up in the text table, so a code that
        // happens to equal a key is still shown as the code.
        if (story.Highlight.Length > 0)
            words.AddChild(
                Paragraph(OutsideText.Plain(story.Highlight, OutsideText.LongestLine), TextStyles.Gain with { Size = 16 }));
        // The foot row is only built for a footnote or a button. With a button alone, the
        // footnote's label is still added and takes the rest of the row's width.
        if (story.Footnote.Length == 0 && story.Button.Length == 0)
            return words;

        Label footnote = Paragraph(PageDocument.Words(story.Footnote, LongestTitle), TextStyles.Footnote with { Size = 13 });
        Row foot = new Row { Gap = 8 }.Holding(footnote.Flexible());
        if (story.Button.Length > 0)
            foot.AddChild(Button(story, isLead ? Tone.Green : Tone.Violet).Sized(isLead ? 200 : 160, 48));
        return words.Holding(new Spacer(), foot);
    }

    private static Label Paragraph(string text, TextStyle style) => new(text, style) { Wrap = true, Align = TextAlign.Left };

    private static TextButton Button(PageStory story, Tone tone)
    {
        // The name is the caption as the page sent it, so it doesn't change with the language,
        // while the visible caption is looked up and limited below.
        var button = new TextButton(tone, null, () => Follow(story)) { Name = story.Button, TextSize = 18 };
        button.Caption.text = PageDocument.Words(story.Button, LongestCaption);
        return button;
    }

    /// <summary>
    /// A link takes precedence: if the story has both, its message is never raised.
    /// </summary>
    private static void Follow(PageStory story)
    {
        if (story.Link.Length == 0)
        {
            InAppBrowser.OnPageMessage.Raise(story.Message);
            return;
        }

        // Links wait until no screen is open.
        PopupController.Required.HideAll();
        LinkActionManager.Instance.ProcessUrl(story.Link, LinkActionManager.DynamicLinkSource);
    }
}
