/*
 * Equips an existing HUD button with its click, its lock, its badge and the little person's
 * animation as soon as it is attached. From the start on, each change of location plays the
 * matching movement.
 */
namespace Greenstack.Game;

/// <summary>
/// The HUD's button for the managers, which is locked at events. Its badge counts those with enough cards for a level.
/// </summary>
public sealed class ManagerListButton(MainButton button) : BaseComponent
{
    public MainButton ManagerButton => button;

    public ManagerButtonAnimController Animation { get; } = new(button.Icon);

    public void OnClicked() => PopupController?.Create<PopupManagerCollection>();

    protected override void OnAttach()
    {
        button.Clicked += OnClicked;
        button.EnabledWhen = static () => !EventManager.IsCurrentLocationEvent;
        button.OnForbiddenClick = static () => OverlayMessageManager.Say("message-managers-at-event");
        // The count includes managers whose next level brings no better ability, while isDue asks
        // for one who can pay and would gain by it.
        button.AddChild(new Badge(
            () => ManagerButton.IsEnabled ? ManagerStateQuery.Instance.CountManagersWithRequiredCards : 0,
            isDue: static () => ManagerStateQuery.Instance.HasManagerAvailableToUpgrade));
        Owner.Add(Animation);
    }

    protected override void OnStart()
    {
        Listen(GameEvents.OnLocationChanged, FollowLocation);
        // The event reports only later changes, so the first location is handled here.
        FollowLocation();
    }

    private void FollowLocation()
    {
        if (EventManager.IsCurrentLocationEvent)
            Animation.Exit();
        else
            Animation.Enter();
    }
}
