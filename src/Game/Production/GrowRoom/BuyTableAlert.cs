namespace Greenstack.Game;

/// <summary>Raises a banner while the next table can be paid and planted; a press on it begins the purchase.</summary>
public sealed class BuyTableAlert : BaseComponent, IAlertCommunicator
{
    private const int CheckInterval = 30;

    /// <summary>Keeps this check out of the frames of the other periodic ones.</summary>
    private const int CheckOffset = 4;

    /// <summary>Off in the play scene, where an arrow already points to that table.</summary>
    public bool ShouldShowAlert { get; set; }

    public AlertPreset? alertInstance { get; set; }

    public Sprite? alertSprite => AssetManager.FindSprite("UI_Body_Crafting Tables Icon");

    private static PlotComponent? NextTable => GrowRoomController.Required._GetNextPlotToUpgradeInGroups();

    public void ChechAlertState()
    {
        bool isWanted = ShouldShowAlert
            && NextTable?.PlotSetting?.UnlockCost <= CountryState.Cash
            && StrainStateQuery.TotalSeedsAvailable > 0;
        AlertPreset? standing = alertInstance.OrNull();
        AlertBannerController? banners = AlertBannerController.Instance;
        if (isWanted && standing is null)
            alertInstance = banners?.createAlert(eAlertSize.LITTLE, eAlertLevel.MEDIUM, alertSprite, OnAlertPressed);
        else if (!isWanted && standing is not null)
            banners?.RemoveFromStack(standing);
    }

    public void OnAlertPressed(AlertPreset alert) => NextTable?.PBB.ButtonClicked(false);

    protected override void OnUpdate()
    {
        if ((FrameTime.Frame + CheckOffset) % CheckInterval == 0)
            ChechAlertState();
    }
}
