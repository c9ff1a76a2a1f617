/*
 * Shows one tournament goal as a row that is filled by assigning SlotState.
 */
namespace Greenstack.Game;

/// <summary>One goal of a tournament, with the crowns that it scores each time.</summary>
public sealed class MissionListItem : Row
{
    private readonly Icon MissionIcon = new(null, 40);
    private readonly UILabel MissionText = new(TextStyles.Name with { Size = 16 }) { Align = TextAlign.Left };
    private readonly UILabel NumCrownsText = new(TournamentLook.RowStyle);

    public MissionListItem(bool hasDivider)
    {
        Height = 50;
        Gap = 8;
        this.Holding(MissionIcon, MissionText.Flexible(), NumCrownsText, new Icon(TournamentLook.Crown, 28));
        // Lies 1 above the row's top edge, between it and the row before.
        if (hasDivider)
            AddChild(new Divider().Pin(Anchor.Top, 0, -1).StretchX());
    }

    public GoalSlotState? SlotState
    {
        get;
        set
        {
            // The texts are copied here and not polled, so a new goal in the same slot shows only
            // after SlotState is assigned again. A null or unassigned slot hides the row.
            field = value;
            Active = value is { IsAssigned: true };
            if (value?.GoalState is not { } goal)
                return;
            MissionIcon.ShowGoal(goal);
            MissionText.text = goal.Description;
            NumCrownsText.text = $"{goal.GoalPointDrop}";
        }
    }
}
