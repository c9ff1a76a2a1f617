/*
 * Shows a link's text in a message popup, under the link's title or a default one. A text that is
 * empty after cleaning shows nothing.
 */
namespace Greenstack.Game;

/// <summary>A message from the backend.</summary>
public sealed class AlertLinkAction : BaseLinkAction
{
    private const string Key = "alert";
    private const int LongestTitle = 40;

    public override string[] ActionIds => [Key];

    public override bool ReadyToProcess => IsQuietMoment;

    public override void Process(string url, IReadOnlyDictionary<string, string> linkParams, string source)
    {
        string title = linkParams.GetValueOrDefault("title") ?? Language.Lookup("default-alert-title");
        // The key is present, since ShouldProcess matches on it alone.
        if (OutsideText.Plain(linkParams[Key]) is { Length: > 0 } message)
            PopupMessage.Show(OutsideText.Line(title, LongestTitle), message);
    }
}
