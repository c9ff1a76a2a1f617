namespace Greenstack.Game;

/// <summary>One story or chapter of a <see cref="PageDocument"/>. Everything except the title and the text is optional.</summary>
public sealed class PageStory
{
    public string Title = "";
    public string Text = "";

    /// <summary>
    /// The name of a sprite. If it is much wider than it is high, it goes above the words, otherwise beside them.
    /// </summary>
    public string Picture = "";

    /// <summary>A line that stands out below the text, such as a code.</summary>
    public string Highlight = "";

    /// <summary>A small line, such as the date.</summary>
    public string Footnote = "";

    public bool IsNew;

    /// <summary>The caption of the story's button.</summary>
    public string Button = "";

    /// <summary>What the button tells the game: see <see cref="NewsManager.Browser_JsMessage"/>.</summary>
    public string Message = "";

    /// <summary>A link that the button opens instead of sending a message, as if it had been clicked outside the game.</summary>
    public string Link = "";
}
