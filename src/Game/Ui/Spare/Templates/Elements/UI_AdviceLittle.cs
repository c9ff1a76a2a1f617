/*
 * Shows one wrapping text in an inset panel. The text sits in a row that subclasses can reach, to
 * put more parts beside it.
 */
namespace Greenstack.Game;

/// <summary>A quiet line of advice.</summary>
public class UI_AdviceLittle : UI_Component
{
    public UI_AdviceLittle()
    {
        Line = new Row { Gap = 10, Children = [adviceText.Flexible()] };
        AddChild(new Panel(Panel.Inset).Holding(Line));
    }

    public UILabel adviceText { get; } = new(TextStyles.Small) { Wrap = true };

    protected Row Line { get; }

    public void setText(string? text) => adviceText.text = text;
}
