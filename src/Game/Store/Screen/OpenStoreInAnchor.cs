namespace Greenstack.Game;

/// <summary>Opens the ordinary store at an anchor. Its button is gone at an event, whose store doesn't sell the same.</summary>
public sealed class OpenStoreInAnchor(Button? purchaseMoreButton = null) : BaseComponent
{
    public PopupStore? popup { get; private set; }

    public void OpenStore(int number) => OpenStore((PopupStoreGoToSelection)number);

    public void OpenStore(PopupStoreGoToSelection anchor)
    {
        popup = PopupController?.Create<PopupStore>();
        popup?.GoToAnchorOnShow(anchor);
    }

    protected override void OnStart()
    {
        if (EventManager.IsCurrentLocationEvent)
            purchaseMoreButton?.Active = false;
    }
}
