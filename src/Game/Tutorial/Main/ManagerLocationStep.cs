namespace Greenstack.Game;

/// <summary>When the first manager rests, Diziz points at the collection.</summary>
public sealed class ManagerLocationStep : TutorialBaseStep<BaseGameTutorialController>
{
    /// <summary>The player may well find the collection alone, and its screen puts a waiting step to sleep.</summary>
    protected override void PostStart() => Listen(GameEvents.OnPopupStateChanged, () =>
    {
        if (IsCurrent && TopScreen is PopupManagerCollection)
            AdvanceTutorial();
    });

    protected override void Play()
    {
        bool isAtWork = LocationState.GrowRoom.FindRoomNumber(1)?.Manager is { IsBoostActive: true };
        if ((!HasBegun && isAtWork) || !Begin())
            return;
        SetAnim(Diziz, Humor.Happy, "tutorial-manager-location-step");
        PointAt(HUDButton.ChampionCollection);
    }
}
