namespace Greenstack.Game;

/// <summary>Shows its object's children only in normal play or only while replanting, and if asked, not under screens.</summary>
public sealed class GamemodeVisibility : BaseComponent
{
    private bool isReplanting;

    public bool Gameplay { get; init; }

    public bool Replanting { get; init; }

    public bool HideWhenPopupShowing { get; init; }

    /// <summary>
    /// Hidden and made untouchable instead of switching the children off, so that their components keep running.
    /// </summary>
    public Widget? BetterUseCanvasGroup { get; init; }

    /// <summary>An area of the screen for what belongs to normal play.</summary>
    public static Widget GameplayGroup()
    {
        Widget group = new Widget().Stretch();
        return group.With(new GamemodeVisibility { Gameplay = true, BetterUseCanvasGroup = group });
    }

    public void OnReplantingModeChanged(bool replanting)
    {
        isReplanting = replanting;
        Refresh();
    }

    /// <summary>An <see cref="EventVisibility"/> on the same object makes the final decision about the children.</summary>
    public void ToggleWithEvent() => Owner.Find<EventVisibility>()?.Refresh();

    protected override void OnStart()
    {
        Listen(GameEvents.OnPopupStateChanged, Refresh);
        Listen(GameEvents.OnReplantingModeChanged, OnReplantingModeChanged);
        OnReplantingModeChanged(ReplantingModeManager.Instance.IsReplanting);
    }

    private void Refresh()
    {
        bool isCovered = HideWhenPopupShowing && PopupController is { IsSomethingBeingShownAndActive: true };
        bool isVisible = !isCovered && (isReplanting ? Replanting : Gameplay);
        if (BetterUseCanvasGroup is { } group)
        {
            group.Alpha = isVisible ? 1 : 0;
            group.Interactable = isVisible;
            group.BlocksRays = isVisible;
        }
        else
        {
            Owner.SetChildrenActive(isVisible);
        }

        ToggleWithEvent();
    }
}
