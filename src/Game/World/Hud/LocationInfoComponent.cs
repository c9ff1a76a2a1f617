namespace Greenstack.Game;

/// <summary>
/// Shows a location's picture, name and renovation level in the widgets that it is given. In the HUD it also blinks the symbol of
/// the room that holds the shop back.
/// </summary>
public sealed class LocationInfoComponent : BaseComponent
{
    public const string IconPrefix = "UI_SubHUD_IdleProfits_";

    private const float FadeSeconds = 0.4f;
    private const float StillSeconds = 1.6f;

    private ManagerRoles? bottleneck;
    private (LocationGameSettings? Row, int Level) shown;
    private float blinkTime;

    /// <summary>Empty for the current location.</summary>
    public string? LocationId { get; set; }

    public UILabel? NameLabel { get; init; }

    /// <summary>The location's round picture.</summary>
    public Image? IconSpriteRenderer { get; init; }

    public UILabel? PrestigeLevelLabel { get; init; }

    /// <summary>Shown while the current location's rooms are out of balance.</summary>
    public Widget? PrestigeAvailableBadge { get; init; }

    /// <summary>The symbol of the bottleneck, which blinks.</summary>
    public Image? IconImage { get; init; }

    public Button? IdleIncomeButton { get; init; }

    public LocationGameSettings? LocationSettings =>
        GameSettingsManager.FindLocation(string.IsNullOrEmpty(LocationId) ? GameState.CurrentLocationId : LocationId);

    public bool ShouldBottleneckBeShown => IdleIncomeButton is { IsEnabled: true }
        && (GameState.HasCompletedIntroTutorial
            || GameState.TutorialStepNumber >= DefaultSettings.IdleIncomeHUDMinimumTutorialStepToShow);

    public void Refresh()
    {
        if (LocationSettings is not { } row)
            return;
        int level = GameState.FindLocationState(row.LocationId)?.DisplayPrestigeLevel ?? 1;
        if (shown != (row, level))
        {
            shown = (row, level);
            IconSpriteRenderer?.Sprite = AssetManager.FindSprite(IconPrefix + row.IconName);
            NameLabel?.text = GameSettingsManager.FindEvent(row.LocationId)?.Title ?? row.Name;
            PrestigeLevelLabel?.text = $"{level}";
        }

        PrestigeAvailableBadge?.Active = GameStateQuery.IsProductionUnbalanced(GameState.CurrentLocationId);
        if (IconImage is not null)
            CheckBottleneck(IconImage);
    }

    protected override void OnStart() => Refresh();

    protected override void OnUpdate()
    {
        if (TimeManager.ShouldUpdateThisFrame(30, 2))
            Refresh();
        if (IconImage is not { Active: true } mark)
            return;

        // The symbol fades in, stays, fades out and is gone for a moment.
        blinkTime = (blinkTime + FrameTime.Delta) % (StillSeconds + (3 * FadeSeconds));
        mark.Alpha = Math.Min(blinkTime, StillSeconds + (2 * FadeSeconds) - blinkTime) / FadeSeconds;
    }

    private void CheckBottleneck(Image mark)
    {
        ManagerRoles? role = ShouldBottleneckBeShown ? BottleNeckAlertController.Instance?.LastBottleNeck : null;
        mark.Active = role is not null;
        if (role is null || role == bottleneck)
            return;
        bottleneck = role;
        mark.Sprite = AssetManager.FindSprite(IconPrefix + role switch
        {
            ManagerRoles.StockRoom => "Cart",
            ManagerRoles.Dispensary => "Shop",
            _ => "WorkRoom",
        });
    }
}
