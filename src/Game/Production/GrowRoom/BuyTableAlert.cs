namespace Greenstack.Game;

/// <summary>
/// Shows a banner while the player can pay for the next table and plant it. A press on the banner begins the purchase.
/// </summary>
public sealed class BuyTableAlert : BaseComponent, IAlertCommunicator
{
    private const int CheckInterval = 30;

    /// <summary>Keeps this check from sharing a frame with the other periodic ones.</summary>
    private const int CheckOffset = 4;

    /// <summary>Off in the play scene, where an arrow already points to that table.</summary>
    public bool ShouldShowAlert { get; set; }

    public AlertPreset? alertInstance => Banner.Alert;

    public Sprite? alertSprite => AssetManager.FindSprite("UI_Body_Crafting Tables Icon");

    private static PlotComponent? NextTable => GrowRoomController.Required._GetNextPlotToUpgradeInGroups();

    private BannerSlot Banner => field ??= new(() => alertSprite, OnAlertPressed);

    public void ChechAlertState() => Banner.Keep(
        ShouldShowAlert && NextTable?.PlotSetting?.UnlockCost <= CountryState.Cash && StrainStateQuery.TotalSeedsAvailable > 0);

    public void OnAlertPressed(AlertPreset alert) => NextTable?.PBB.ButtonClicked(false);

    protected override void OnUpdate()
    {
        if (TimeManager.ShouldUpdateThisFrame(CheckInterval, CheckOffset))
            ChechAlertState();
    }
}
