namespace Greenstack.Game;

/// <summary>The small button that shows what a suggested chest holds, even when a tap on its tile would open it.</summary>
public sealed class StrainStoreChestInfo : GameButton
{
    public StrainStoreChestInfo()
        : base("ui/btn-info")
    {
        TouchMargin = 8;
        Clicked += InfoClick;
    }

    public StoreChestSetting? StoreChest { get; set; }

    public void InfoClick()
    {
        if (StoreChest is not null)
            PopupController.Required.Get<PopupChestInfo>().ShowLootBoxInfo(StoreChest);
    }
}
