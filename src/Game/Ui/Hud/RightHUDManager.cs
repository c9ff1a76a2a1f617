using static Greenstack.Game.RightHUDButtonToAmbient;

namespace Greenstack.Game;

/// <summary>Knows the rooms' level buttons and manager banners: tells them of changes, and lets a tutorial lock them.</summary>
public sealed class RightHUDManager : Singleton<RightHUDManager>
{
    private readonly List<RightHUDButtonToAmbient> buttons = [];

    /// <summary>Kept by kind, so that it also holds for the banner of a room that is built later.</summary>
    private readonly HashSet<eLevelToManage> locked = [];

    public void refreshAllButtons()
    {
        refreshLevelButtons();
        refreshManagersButtons();
    }

    public void refreshLevelButtons()
    {
        refreshSpecificButton(eLevelToManage.DispensaryLevel);
        refreshSpecificButton(eLevelToManage.MagicLevel);
    }

    public void refreshManagersButtons()
    {
        refreshSpecificButton(eLevelToManage.DispensaryManagerLevel);
        refreshSpecificButton(eLevelToManage.MagicManagerLevel);
        refreshSpecificButton(eLevelToManage.ProductionManagerLevel);
    }

    public void refreshSpecificButton(eLevelToManage kind)
    {
        foreach (RightHUDButtonToAmbient button in buttons)
        {
            if (button.LevelToManage == kind)
                button.Refresh();
        }
    }

    public void setInteractableSpecific(eLevelToManage kind, bool set)
    {
        if (set)
            locked.Remove(kind);
        else
            locked.Add(kind);
        ApplyLocks();
    }

    public void setInteractableAll(bool set)
    {
        foreach (eLevelToManage kind in Enum.GetValues<eLevelToManage>())
            setInteractableSpecific(kind, set);
    }

    internal void Register(RightHUDButtonToAmbient button)
    {
        buttons.RemoveAll(static known => !known.IsAlive);
        buttons.Add(button);
        ApplyLocks();
    }

    protected override void OnStart()
    {
        Listen(GameEvents.OnCashChanged, refreshLevelButtons);
        Listen(GameEvents.OnLocationChanged, refreshAllButtons);
        Listen(GameEvents.OnGameConfigReloaded, refreshAllButtons);

        // An ability changes prices and rates, so it affects the level buttons too.
        Listen(GameEvents.OnManagerActivated, _ => refreshAllButtons());
        Listen(GameEvents.OnManagerAssigned, _ => refreshAllButtons());
        Listen(GameEvents.OnManagerDeactivated, _ => refreshAllButtons());
    }

    private void ApplyLocks()
    {
        foreach (RightHUDButtonToAmbient button in buttons)
            button.Interactable = !locked.Contains(button.LevelToManage);
    }
}
