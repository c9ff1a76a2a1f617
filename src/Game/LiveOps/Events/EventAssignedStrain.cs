namespace Greenstack.Game;

/// <summary>A strain that every player of an event is given.</summary>
public sealed class EventAssignedStrain
{
    /// <summary>The <see cref="EventSetting.StrainGroupKey"/> of the events that give it.</summary>
    [JsonKey("ebk")] public string EventKey = "";

    [JsonKey("sk")] public string StrainId = "";
    [JsonKey("sc")] public int SeedCount;
    [JsonKey("sl")] public int StrainLevel;
}
