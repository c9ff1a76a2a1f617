namespace Greenstack.Game;

/// <summary>A screen that is nothing but a layout.</summary>
public abstract class LayoutPopup<TLayout> : BasePopup
    where TLayout : PopupLayout, new()
{
    public TLayout Layout { get; } = new();

    protected override Widget Build() => Owner.Add(Layout).Build();
}
