namespace Greenstack.Game;

/// <summary>
/// A label that shows the text of a key, and follows a change of language by itself. If there is no text for the key, it shows
/// the key itself. Without a key it is a plain <see cref="UILabel"/>.
/// </summary>
public class UILocSheet : UILabel
{
    private object?[] arguments = [];
    private string? pattern;

    public UILocSheet(string? textId, TextStyle? style = null)
        : base(style)
    {
        TextID = textId;
        text = LocalizationController.GetTextOrPackaged(textId) ?? textId;
    }

    public string? TextID { get; set; }

    public bool ToUpper { get; init; }

    /// <summary>Stands after the text.</summary>
    public string? Append { get; init; }

    /// <summary>Shows another key, with its placeholders filled.</summary>
    public void SetText(string textId, params object?[] values)
    {
        TextID = textId;
        arguments = values;
        Text = textId;
        Refresh();
    }

    public void Refresh()
    {
        pattern = LocalizationController.GetTextOrPackaged(TextID);
        if (pattern is null)
            return;
        string whole = (arguments.Length > 0 ? SafeFormat.Apply(pattern, arguments) : pattern) + Append;
        Text = ToUpper ? whole.ToUpperInvariant() : whole;
    }

    protected override void Poll()
    {
        base.Poll();
        if (!ReferenceEquals(pattern, LocalizationController.GetTextOrPackaged(TextID)))
            Refresh();
    }
}
