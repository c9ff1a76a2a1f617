namespace Greenstack.Game;

/// <summary>
/// Opens the ordinary store at an anchor. At an event its button is hidden, since the event's store doesn't sell the same things.
/// </summary>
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
