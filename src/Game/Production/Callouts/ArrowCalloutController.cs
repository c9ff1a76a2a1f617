namespace Greenstack.Game;

/// <summary>
/// Shows an arrow among the banners while something worth buying lies above or below the view. A tap on it scrolls there.
/// </summary>
public sealed class ArrowCalloutController(DraggableCamera camera) : Singleton<ArrowCalloutController>
{
    public const float WaitTimeUntilShowingTheArrowAgainAfterClicked = 5;

    private const float ScrollSpeed = 3600;
    private const float BannerWidth = 88;
    private const int FramesBetweenSearches = 20;
    private static readonly Vector2 ViewportBottom = new(0.5f, 0.1f);
    private static readonly Vector2 ViewportTop = new(0.5f, 0.8f);

    private readonly List<SceneObject> activePOIs = [];
    private Tween scroll;

    /// <summary>A scroll that was started here is running. A finger may end it early.</summary>
    public bool isScrolling => scroll.IsRunning;

    public static SceneObject? DispensaryPOI => IfWorthIt(GameScene?.Dispensary.UpgradeButton);

    public static SceneObject? ProcessingPOI => IfWorthIt(GameScene?.ProcessingRoom.UpgradeButton);

    /// <summary>The first table that the player can pay for and plant, or else the roof if there is something to press.</summary>
    public static SceneObject? GrowRoomPOI
    {
        get
        {
            if (StrainStateQuery.FirstPlotPlayerCanAfford is { } plot)
                return GameScene?.FindPlot(plot.Index)?.WateringRoot;
            return GrowRoomExpandUI.Instance is { } roof && IsWaiting(roof) ? roof.Owner : null;
        }
    }

    /// <summary>
    /// Where the grow room continues, whether or not the player can pay for it: the first empty table, or else the roof.
    /// </summary>
    public static SceneObject? SimpleGrowRoomPOI =>
        GrowRoomController.Instance?._GetNextPlotToUpgradeInGroups()?.WateringRoot ?? GrowRoomExpandUI.Instance?.Owner;

    private Arrow Up => field ??= new("Arrow up", "ui/sym-arrow-up", _ => OnArrowClicked(Up));

    private Arrow Down => field ??= new("Arrow down", "ui/sym-arrow-down", _ => OnArrowClicked(Down));

    private float BottomY => camera.Camera.ViewportToWorld(ViewportBottom).Y;

    private float TopY => camera.Camera.ViewportToWorld(ViewportTop).Y;

    public void ScrollToTransform(SceneObject target)
    {
        float goal = Math.Max(camera.CameraMinY, Math.Min(target.WorldPosition.Y, camera.CameraMaxY));
        float distance = Math.Abs(camera.Owner.Y - goal);
        if (distance > 1)
            scroll = camera.ScrollTo(goal, distance / ScrollSpeed).Eased(Ease.InOutQuad);
    }

    public void RefreshPOIs()
    {
        activePOIs.Clear();
        foreach (SceneObject? target in (ReadOnlySpan<SceneObject?>)[DispensaryPOI, ProcessingPOI, GrowRoomPOI])
        {
            if (target is not null)
                activePOIs.Add(target);
        }
    }

    public void RefreshArrows()
    {
        bool isWelcome = GameState.HasCompletedBoostTutorial && !ReplantingModeManager.Instance.IsReplanting;
        Up.PointTo(isWelcome && Up.HasRested ? FindTarget(Up) : null);
        Down.PointTo(isWelcome && Down.HasRested ? FindTarget(Down) : null);

        KeepLast(Up, placeFromEnd: Down.Alert is { StackPosition: >= 0 } ? 2 : 1);
        KeepLast(Down, placeFromEnd: 1);
    }

    protected override void OnStart()
    {
        Up.RestStart = Down.RestStart = FrameTime.Now;
        Listen(GameEvents.OnLocationChanged, RefreshPOIs);
    }

    // Looking a few times a second also notices when a countdown ends, and is cheaper than listening to every sale.
    protected override void OnUpdate()
    {
        if (TimeManager.ShouldUpdateThisFrame(FramesBetweenSearches, offset: 0))
            RefreshPOIs();
        RefreshArrows();
    }

    private static SceneObject? IfWorthIt(RoomUpgradeButton? button) =>
        button is not null && button.CanAffordMilestone && button.IsBottleneck ? button.Owner : null;

    private static bool IsWaiting(GrowRoomExpandUI roof) =>
        roof.OffersRenovation ? roof.CanAffordRenovation : roof.IsExpansionReady || roof.CanBuy;

    private static string IconOf(SceneObject target) => target.Find<RoomUpgradeButton>()?.IconName
        ?? target.Find<GrowRoomExpandUI>() switch
        {
            null => "icons/table-add",
            { OffersRenovation: true } => "icons/renovate",
            _ => "icons/room-add",
        };

    private static void Highlight(SceneObject target)
    {
        target.FindAbove<PlotComponent>()?.PBB.HighlightPrograssBar();
        target.Find<GrowRoomExpandUI>()?.HighlightButton();
        target.Find<RoomUpgradeButton>()?.HighlightBar();
    }

    private static void KeepLast(Arrow arrow, int placeFromEnd)
    {
        AlertBannerController banners = AlertBannerController.Required;
        int place = banners.AlertsBeingShown.Count - placeFromEnd;
        if (arrow.Alert is { StackPosition: >= 0 } alert && alert.StackPosition < place)
            banners.MoveAlertToLastPosition(alert);
    }

    private SceneObject? FindTarget(Arrow arrow)
    {
        foreach (SceneObject target in activePOIs)
        {
            if (target.IsAlive && (arrow == Up ? target.WorldPosition.Y > TopY : target.WorldPosition.Y < BottomY))
                return target;
        }

        return null;
    }

    private void OnArrowClicked(Arrow arrow)
    {
        if (isScrolling)
            return;

        arrow.RestStart = FrameTime.Now;
        if (FindTarget(arrow) is not { } target)
            return;

        ScrollToTransform(target);
        if (isScrolling)
            scroll.OnComplete(() => Highlight(target));
        else
            Highlight(target);
    }

    private sealed class Arrow
    {
        private readonly BannerSlot banner;

        /// <summary>Shows next to the arrow what is waiting there.</summary>
        private Icon? subject;

        public Arrow(string name, string sprite, AlertAction onClicked) =>
            banner = new BannerSlot(() => SpriteCatalog.Current.Get(sprite), onClicked)
            {
                OnCreated = alert =>
                {
                    alert.PlainWidth = BannerWidth;
                    subject = alert.Named(name).AddChild(new Icon(null, 34).CenterAt(23, 21));
                },
            };

        public AlertPreset? Alert => banner.Alert;

        /// <summary>When the scene began, or the arrow was last tapped.</summary>
        public double RestStart { get; set; }

        public bool HasRested => FrameTime.Now - RestStart > WaitTimeUntilShowingTheArrowAgainAfterClicked;

        public void PointTo(SceneObject? target)
        {
            banner.Keep(target is not null);
            if (target is not null)
                subject?.SetSprite(IconOf(target));
        }
    }
}
