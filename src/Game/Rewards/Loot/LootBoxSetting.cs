namespace Greenstack.Game;

/// <summary>A loot box, put together from the lines that carry its id.</summary>
public sealed class LootBoxSetting
{
    public string Id = "";
    public LootBoxEntrySetting[] BoxEntries = [];
}
