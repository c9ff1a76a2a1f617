namespace Greenstack.Game;

/// <summary>Makes the button that it sits on open the store at an anchor.</summary>
public sealed class ButtonShowStore(PopupStoreGoToSelection section = PopupStoreGoToSelection.DailyPromotion) : BaseComponent
{
    public PopupStoreGoToSelection Section => section;

    public void OnClick() => StoreDoor.Open(Section);

    protected override void OnAttach() => (Owner as Button)?.Clicked += OnClick;
}
