namespace Greenstack.Game;

/// <summary>The little button that tells what a suggested chest holds, also when a tap on its tile would open it.</summary>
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
