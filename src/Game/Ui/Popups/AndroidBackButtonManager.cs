namespace Greenstack.Game;

/// <summary>The back key closes the top screen, and with none open asks whether to quit.</summary>
public sealed class AndroidBackButtonManager : BaseGameManager<AndroidBackButtonManager>
{
    protected override void OnUpdate()
    {
        if (!InputState.Current.WentDown(Key.Escape) || PopupController.Instance is not { } popups)
            return;
        if (popups.IsSomethingBeingShownAndActive)
            popups.BackButtonAction();
        else
            popups.Create(nameof(PopupQuitGame));
    }
}
