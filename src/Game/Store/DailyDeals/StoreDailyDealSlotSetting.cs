namespace Greenstack.Game;

/// <summary>A slot for daily deals, and the location that opens it.</summary>
public sealed class StoreDailyDealSlotSetting
{
    public int Slot;
    public string RequiredLocation = "";
}
