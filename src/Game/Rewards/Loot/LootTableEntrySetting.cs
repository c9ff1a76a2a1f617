namespace Greenstack.Game;

/// <summary>One row of a loot table; the table is all rows with the same <see cref="TableId"/>.</summary>
public sealed class LootTableEntrySetting : BaseNonComponent
{
    [JsonKey("eid")] public string EntryId = "";
    [JsonKey("tid")] public string TableId = "";
    [JsonKey("t")] public string Title = "";
    [JsonKey("it")] public LootDropTypes DropType;

    /// <summary>The key of a card's item or of a boost, or the name of a crate.</summary>
    [JsonKey("iv")] public string ItemValue = "";

    /// <summary>For cash, both bounds are seconds of the location's profit.</summary>
    [JsonKey("qm")] public float QuantityMin;

    [JsonKey("qx")] public float QuantityMax;
    [JsonKey("w")] public float Weight;

    public int QuantityMinInt => (int)MathF.Round(QuantityMin);

    public int QuantityMaxInt => (int)MathF.Round(QuantityMax);

    public bool IsStrainCard => DropType == LootDropTypes.StrainCard && HasPrefix("sc");

    public bool IsManagerCard => DropType == LootDropTypes.ManagerCard && HasPrefix("mc");

    public StrainSetting? StrainSetting => IsStrainCard ? GameSettingsManager.FindStrain(ItemSource) : null;

    public ManagerSetting? ManagerSetting => IsManagerCard ? GameSettingsManager.FindManager(ItemSource) : null;

    private string? ItemSource => GameSettingsManager.FindItem(ItemValue)?.Source;

    private bool HasPrefix(string prefix) =>
        EntryId.StartsWith(prefix, StringComparison.Ordinal) || ItemValue.StartsWith(prefix, StringComparison.Ordinal);
}
