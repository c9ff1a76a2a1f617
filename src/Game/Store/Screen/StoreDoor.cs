namespace Greenstack.Game;

/// <summary>Opens the store for every button that leads there.</summary>
public static class StoreDoor
{
    /// <summary>At an event this opens the event's store, which sells no crates.</summary>
    public static void Open(PopupStoreGoToSelection anchor)
    {
        if (!EventManager.Instance.IsCurrentLocationEvent)
        {
            PopupController.Instance?.Create<PopupStore>().GoToAnchorOnShow(anchor);
            return;
        }

        PopupEventStoreTabs section =
            Enum.IsDefined((PopupEventStoreTabs)anchor) ? (PopupEventStoreTabs)anchor : PopupEventStoreTabs.Home;
        PopupController.Instance?.Create<PopupEventStore>().ShowSection(section);
    }
}
