namespace Greenstack.Game;

/// <summary>Makes the button it is attached to open the store at an anchor.</summary>
public sealed class ButtonShowStore(PopupStoreGoToSelection section = PopupStoreGoToSelection.DailyPromotion) : BaseComponent
{
    public PopupStoreGoToSelection Section => section;

    public void OnClick() => StoreDoor.Open(Section);

    protected override void OnAttach() => (Owner as Button)?.Clicked += OnClick;
}
