namespace Greenstack.Game;

/// <summary>Raises a banner while the next table can be paid and planted; a press on it begins the purchase.</summary>
public sealed class BuyTableAlert : BaseComponent, IAlertCommunicator
{
    private const int CheckInterval = 30;

    /// <summary>Keeps this check out of the frames of the other periodic ones.</summary>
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
