namespace Greenstack.Game;

/// <summary>A thing's picture and name, and how many there are of it.</summary>
public class UI_ItemCount : UI_Component
{
    public UI_ItemCount() => AddChild(new Row { Gap = 8, Children = [ItemIcon, Title.Flexible(), Amount] });

    public Image ItemIcon { get; } = new Icon(null, 36);

    public UILabel Title { get; } = new(TextStyles.Name) { Align = TextAlign.Left };

    public UILabel Amount { get; } = new(TextStyles.Figure);
}

public sealed class UI_ItemLevelUp : UI_ItemCount
{
    public UI_ItemLevelUp() => Amount.Style = TextStyles.Gain;
}
