namespace Greenstack.Game;

/// <summary>A saved slot that is found by its number: a goal, a delivery, a daily deal.</summary>
public interface ISlotState
{
    int Index { get; set; }
}
