namespace Greenstack.Game;

/// <summary>The steps of the event tutorial; the names are its chapters in the analytics.</summary>
public enum EventTutorialStepId
{
    Welcome,
    CoinsHUDInfo,
    Goals,
    UnlockTable,
    SwapItem,
}
