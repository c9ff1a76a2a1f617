namespace Greenstack.Game;

/// <summary>One card of the summary, with its amount on the dark bar.</summary>
public sealed class CrateDroppedItem : LootCard
{
    public CrateDroppedItem(CardFace face)
    {
        DropSetting = face.Drop;
        Show(face with { Name = face.SummaryName, MeterIcon = null, Total = face.Amount });
        string newKey = face.Manager is null ? "label-newItem" : "label-newChampion";
        if (face.IsNew)
            AddChild(Ribbon.Small(newKey, Tone.Red, Palette.Red, 64).CenterAt(60, 102));
    }

    /// <summary>Null for the goods of a purchase.</summary>
    public LootDropData? DropSetting { get; }
}
