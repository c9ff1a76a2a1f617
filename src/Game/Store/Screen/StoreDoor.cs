namespace Greenstack.Game;

/// <summary>The way into the store for every button that leads there.</summary>
public static class StoreDoor
{
    public static void Open(PopupStoreGoToSelection anchor) =>
        PopupController.Instance?.Create<PopupStore>().GoToAnchorOnShow(anchor);
}
