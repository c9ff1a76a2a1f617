namespace Greenstack.Game;

/// <summary>Leads from a screen that found something missing to the part of the store that sells it.</summary>
public sealed class LazyPurchaseStoreButton : TextButton
{
    public LazyPurchaseStoreButton(PopupStoreGoToSelection section = PopupStoreGoToSelection.Gems)
        : base(Tone.Green, "label-to-the-store", icon: "hud/icon-store")
    {
        Section = section;
        Icon.Sized(32);
        Clicked += GoToStoreSection;
    }

    /// <summary>What is missing. While this is empty, the button does nothing.</summary>
    public string StoreTargetTab { get; set; } = ShortfallKinds.Gems;

    public PopupStoreGoToSelection Section { get; set; }

    public void GoToStoreSection()
    {
        if (StoreTargetTab.Length == 0 || PopupController.Instance is not { } popups)
            return;
        popups.Find<PopupLazyPurchase>()?.Hide();
        popups.Find("PopupChestInfo")?.Hide();
        StoreDoor.Open(Section);
    }
}
