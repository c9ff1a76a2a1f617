namespace Greenstack.Game;

/// <summary>A room's manager banner. A tap calls a manager who is ready, and otherwise says what the manager is doing.</summary>
public abstract class RoomManagerController : RightHUDButtonToAmbient
{
    private readonly ManagerBanner banner;

    protected RoomManagerController(eLevelToManage kind, ManagerRoles room)
        : base(kind)
    {
        Room = room;
        banner = new ManagerBanner(Tapped) { Name = $"{room} manager" };
    }

    public ManagerRoles Room { get; }

    public override Button UIButton => banner;

    public abstract ManagerLocationState? GetAssignedManager();

    public ManagerSetting? GetAssignedManagerSetting() =>
        GetAssignedManager() is { } slot ? GameSettingsManager.FindManager(slot.ManagerKey) : null;

    protected override void OnAttach()
    {
        base.OnAttach();
        Canvas.Holding(banner.Aura, banner.Pin(Anchor.Center));
    }

    protected override void ReadRecords() => banner.Show(GetAssignedManager(), GetAssignedManagerSetting());

    private static void Tell(string headlineKey, ManagerSetting manager, string detailKey, double seconds) =>
        OverlayMessage?.Show(
            LocalizationController.Format(headlineKey, manager.Name),
            LocalizationController.Format(detailKey, ManagerBanner.TimeText(seconds)));

    private void Tapped()
    {
        ButtonShine.Bump(banner);

        // An ability that ran out a moment ago looks ready until its rest has been started.
        GetAssignedManager()?.AdvancePhase();
        if (GetAssignedManager() is not { } slot || GetAssignedManagerSetting() is not { } manager)
            ComingSoon.Show(Feature.Managers);
        else if (slot.IsBoostActive)
            Tell("message-manager-working", manager, "message-manager-time-left", slot.ActiveTimeLeft);
        else if (slot.IsCooldownActive)
            Tell("message-manager-resting", manager, "message-manager-ready-in", slot.CooldownTimeLeft);
        else
            slot.ActivateBoost();
    }
}
