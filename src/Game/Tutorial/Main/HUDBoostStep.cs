/*
 * Points at the boost button until the player has opened its details, then advances once they are
 * closed or an ad has been viewed.
 */
namespace Greenstack.Game;

/// <summary>The ledge slides out, and the player looks at the video boost.</summary>
public sealed class HUDBoostStep : TutorialBaseStep<BaseGameTutorialController>
{
    private bool hasSeenBoost;

    protected override void PostStart() => Listen(GameEvents.OnAdViewed, _ => OnAdSeenOrPopupClosed());

    protected override void Play()
    {
        // Recorded before Begin can end the call, since the popup is gone again by the time the
        // step advances here.
        hasSeenBoost |= TopScreen is PopupBoostDetails;
        if (!Begin())
            return;
        if (hasSeenBoost)
        {
            OnAdSeenOrPopupClosed();
            return;
        }

        SetAnim(Wendrick, Humor.Default, "tutorial-base-step13_02");
        PointAt(HUDButton.Boost, PointerKind.Hand);
    }

    private void OnAdSeenOrPopupClosed()
    {
        // The ad event can arrive during another step or from an ad unrelated to this popup;
        // neither may advance the tutorial.
        if (!IsCurrent || !hasSeenBoost)
            return;
        AdvanceTutorial();
    }
}
