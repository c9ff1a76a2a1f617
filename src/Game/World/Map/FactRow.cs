namespace Greenstack.Game;

/// <summary>An icon and a word, with a figure at the right end.</summary>
public sealed class FactRow : Row
{
    public FactRow(string icon, string textKey, Label figure)
    {
        Gap = 8;
        Children =
        [
            new Icon(icon, 36),
            new UILocSheet(textKey, TextStyles.OnPaper(15, FontWeight.SemiBold)) { Align = TextAlign.Left }.Flexible(),
            figure,
        ];
    }
}
