namespace Greenstack.Game;

/// <summary>The parcel on the ledge. It joins the side buttons once the player has been shown around.</summary>
public sealed class FreeDeliveryButton : BaseComponent
{
    public SideButton Button { get; } = new(
        RoundButton.Gift,
        "hud/icon-delivery",
        static () => PopupController?.Create<PopupFreeDeliveries>(),
        static () => FreeDeliveryManager.Instance.PendingClaimOrUnseenCount > 0)
    {
        Name = "Deliveries",
    };

    protected override void OnUpdate()
    {
        if (!GameState.HasCompletedIntroTutorial || SidebarManager.Instance is not { } sidebar)
            return;
        sidebar.toggleSideObject(Button, enable: true);
        Enabled = false;
    }
}
