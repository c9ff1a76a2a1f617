namespace Greenstack.Game;

/// <summary>Pays a crate or an envelope: on the crate screen, or unseen where there are no screens.</summary>
public static class CrateDelivery
{
    public static void Give(LootBoxSetting box)
    {
        if (PopupController.Instance is { } popups)
            popups.Create<PopupCrateOpen>().OpenLootBox(box);
        else
            CratePayout.Open(box);
    }

    public static void Give(LootDropData drop)
    {
        if (PopupController.Instance is { } popups)
            popups.Create<PopupCrateOpen>().ShowForLootDrop(drop);
        else
            CratePayout.Open(drop);
    }
}
