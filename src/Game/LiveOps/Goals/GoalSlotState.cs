namespace Greenstack.Game;

/// <summary>A slot of the goals list or of a tournament.</summary>
public sealed class GoalSlotState : BaseNonComponent, ISlotState
{
    /// <summary>0 is the advisor's slot; all others count from 1.</summary>
    [JsonKey("idx")] public int Index { get; set; }

    /// <summary>The kind of goal that was last skipped here, which the next draw avoids.</summary>
    [JsonKey("pgt")] public string? PreviousGoalType;

    [JsonKey("gs")] public GoalState? GoalState;
    [JsonKey("hssa")] public bool HasSeen;
    [JsonKey("hc")] public bool HasClaimed;
    [JsonKey("itg")] public bool IsTournamentGoalSlot;
}
