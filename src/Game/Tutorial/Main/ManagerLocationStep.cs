namespace Greenstack.Game;

/// <summary>
/// When the first manager rests, Diziz recommends the collection. Players may well discover it by themselves before that.
/// </summary>
public sealed class ManagerLocationStep : TutorialBaseStep<BaseGameTutorialController>
{
    private static readonly Line Line = new(Diziz, Humor.Happy, "tutorial-manager-location-step");

    public override bool Expects(IPopup screen) => screen is PopupManagerCollection;

    protected override void Play()
    {
        if (TopScreen is PopupManagerCollection)
        {
            AdvanceTutorial();
        }
        else if (LocationState.GrowRoom.FindRoomNumber(1)?.Manager is not { IsBoostActive: true })
        {
            PointAt(HUDButton.ChampionCollection);
            Advise(Line);
        }
    }
}
