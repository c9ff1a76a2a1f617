namespace Greenstack.Game;

/// <summary>A page as the content server sends it. Its words are either keys of the text table or shown as they are.</summary>
public sealed class PageDocument
{
    private const int LargestFile = 256 * 1024;
    private const int MostStories = 40;

    public string Title = "";
    public List<PageStory> Stories = [];

    /// <summary>Null if the request failed, or if the reply isn't a page of reasonable size.</summary>
    public static PageDocument? From(WebRequest reply)
    {
        if (reply.Error is not null)
            return null;
        if (reply.Body.Length <= LargestFile
            && GameJson.TryRead(reply.Text, out PageDocument? page)
            && page.Stories.Count is > 0 and <= MostStories)
        {
            return page;
        }

        Log.Warning($"A page of {reply.Body.Length} bytes was dropped: it is damaged, empty or too large.");
        return null;
    }

    public static string Words(string keyOrText, int longest) =>
        OutsideText.Plain(LocalizationController.GetText(keyOrText) ?? keyOrText, longest);
}
