namespace Greenstack.Game;

/// <summary>The back key closes the top screen, or else ends replanting, or else asks whether to quit.</summary>
public sealed class AndroidBackButtonManager : BaseGameManager<AndroidBackButtonManager>
{
    protected override void OnUpdate()
    {
        if (!InputState.Current.WentDown(Key.Escape) || PopupController.Instance is not { } popups)
            return;
        if (popups.IsSomethingBeingShownAndActive)
            popups.BackButtonAction();
        else if (ReplantingModeManager.Instance.IsReplanting)
            ReplantingModeManager.Instance.Toggle();
        else
            popups.Create(nameof(PopupQuitGame));
    }
}
