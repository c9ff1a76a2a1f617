namespace Greenstack.Game;

/// <summary>Watches for a room that is much slower than the others. The HUD's income figure shows what it finds.</summary>
public sealed class BottleNeckAlertController : Singleton<BottleNeckAlertController>
{
    /// <summary>The rates without boosts aren't cached, and take a pass over all tables.</summary>
    private const int FramesBetweenLooks = 20;

    /// <summary>Null while the rooms keep pace with each other, or nothing is earned.</summary>
    public ManagerRoles? LastBottleNeck { get; private set; }

    public static void OnClicked() => PopupController?.Create<PopupIdleDetails>();

    public void Refresh() =>
        LastBottleNeck = GameStateQuery.ProfitPerSecond > 1 ? GameStateQuery.FindLaggard(LocationState) : null;

    protected override void OnUpdate()
    {
        if (TimeManager.ShouldUpdateThisFrame(FramesBetweenLooks, offset: 0))
            Refresh();
    }
}
