namespace Greenstack.Game;

/// <summary>Makes the button that it sits on open the hiring screen for its room.</summary>
public sealed class ShowManagerPopupButton(ManagerRoles role) : BaseComponent
{
    public ManagerRoles Role => role;

    public void OnClicked() =>
        PopupController?.Create<PopupManagers>().ShowForRole(role, Owner.FindAbove<PlotGroupComponent>()?.PlotGroupId ?? "");

    protected override void OnAttach() => Owner.Find<Button>()?.Clicked += OnClicked;
}
