namespace Greenstack.Game;

/// <summary>One story or chapter of a <see cref="PageDocument"/>. All but the title and the text may be left out.</summary>
public sealed class PageStory
{
    public string Title = "";
    public string Text = "";

    /// <summary>The name of a sprite. One that is much wider than high stands above the words, any other beside them.</summary>
    public string Picture = "";

    /// <summary>A line below the text that stands out, such as a code.</summary>
    public string Highlight = "";

    /// <summary>A small line, such as the date.</summary>
    public string Footnote = "";

    public bool IsNew;

    /// <summary>The caption of the story's button.</summary>
    public string Button = "";

    /// <summary>What the button tells the game: see <see cref="NewsManager.Browser_JsMessage"/>.</summary>
    public string Message = "";

    /// <summary>A link to the game that the button opens in place of a message, as if it had been clicked outside.</summary>
    public string Link = "";
}
