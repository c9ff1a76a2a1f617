namespace Greenstack.Game;

/// <summary>
/// One grow room: its tables under a header, and the manager who looks after them. Its origin is its lower edge.
/// </summary>
public sealed class PlotGroupComponent(PlotGroupSetting setting, int startPlotIndex) : BaseComponent
{
    /// <summary>Extra space for what sticks out of a room, such as the manager's banner and buds in flight.</summary>
    private const float Overhang = 60;

    private static readonly TextStyle PlaqueStyle = new() { Size = 19, Color = Palette.Hex(0x6b3423) };

    private readonly List<PlotComponent> plots = [];
    private readonly TextRenderer RoomNumberLabel = new(PlaqueStyle, new Vector2(96, 26)) { Order = 1 };
    private readonly SpriteRenderer ConveyorCap = Fitting("growroom/conveyor-cap");
    private readonly SpriteRenderer ConveyorConnector = Fitting("growroom/conveyor-connector");

    public string PlotGroupId => setting.PlotGroupId;

    public PlotGroupSetting PlotGroupSetting => GameSettingsManager.FindPlotGroup(PlotGroupId) ?? setting;

    public PlotGroupState State => LocationState.GrowRoom.FindOrCreatePlotGroup(PlotGroupId);

    public int StartPlotIndex => startPlotIndex;

    public int PlotCount => setting.PlotCount;

    public float Height => ShopLayout.GroupHeight(PlotCount);

    public ReadOnlyList<PlotComponent> PlotComponents => new(plots);

    /// <summary>The band above the tables, with its origin at its lower edge. The manager's banner hangs here.</summary>
    public SceneObject Header { get; } = new("Header");

    public GrowRoomManagerController ManagerSlot => field ??= new(this);

    /// <summary>At the right end of the highest table, below the banner.</summary>
    public ManagerWalkArea ManagerWalkArea { get; } = new(personZoom: 1);

    /// <summary>The top conveyor ends under a cap in the highest room, and is joined to the next in all others.</summary>
    public bool IsLastRoom
    {
        get => ConveyorCap.Enabled;
        set
        {
            ConveyorCap.Enabled = value;
            ConveyorConnector.Enabled = !value;
        }
    }

    public int ExpectedSweeperCount => 1 + ManagerBoostQuery.ActiveExtraSweeperCount(LocationState, PlotGroupId);

    /// <summary>The group's manager while the ability is running.</summary>
    public ManagerLocationState? ActiveManager => State.Manager is { IsBoostActive: true } manager ? manager : null;

    /// <summary>The next table to buy.</summary>
    public PlotComponent? GetNextPlotToUpgrade() => plots.Find(static plot => !plot.IsAssigned);

    /// <summary>Sends the longest-serving sweepers home until <see cref="ExpectedSweeperCount"/> are left.</summary>
    public void RemoveExtraWorkers()
    {
        foreach (SweeperController sweeper in Owner.FindAllBelow<SweeperController>(true).SkipLast(ExpectedSweeperCount))
            sweeper.PlayLeaveAnimation();
    }

    /// <summary>Updates the tables from their records. The grow room must already know them.</summary>
    internal void Init()
    {
        foreach (PlotComponent plot in plots)
            plot.Refresh();
        WritePlaque();
        Listen(GameEvents.OnLanguageChanged, WritePlaque);
        Listen(GameEvents.OnManagerActivated, OnAbilityChanged);
        Listen(GameEvents.OnManagerAssigned, OnAbilityChanged);
        Listen(GameEvents.OnManagerDeactivated, OnAbilityChanged);
        Listen(GameEvents.OnManagerUpgraded, _ => plots.ForEach(static plot => plot.FollowAbility()));

        if (ActiveManager is null)
            ManagerSlot.ShowBanner();
        else
            ManagerSlot.HideBanner();
    }

    protected override void OnAttach()
    {
        // Lower floors are drawn over higher ones.
        Rect floors = new(ShopLayout.Left, 0, ShopLayout.Width, Height);
        Owner.Add(new SortingGroup { Order = -StartPlotIndex, Bounds = floors.Grow(Overhang) });
        for (int i = 0; i < PlotCount; i++)
            plots.Add(Owner.Place(new PlotComponent(this, StartPlotIndex + i), 0, i * ShopLayout.RowHeight));

        Owner.AddChild(Header).Y = PlotCount * ShopLayout.RowHeight;
        Header.Add(new SortingGroup { Order = PlotComponent.HighestOrder + 1 });
        Header.PlaceSprite("growroom/header", ShopLayout.Left, 0, order: -1).Color =
            LocationSkinManager.CurrentLocationSkin.TopWallColor;
        Header.PlaceSprite("growroom/plaque", 118, 29);
        Header.Place(RoomNumberLabel, 118, 29);
        Header.Place(ManagerSlot, ShopLayout.ControlsX, 26);
        Owner.Place(ManagerWalkArea, 384, Header.Y - ShopLayout.RowHeight + 8);
        Owner.AddChildWith(new GrowRoomTouchController(this));

        Owner.Place(ConveyorCap, GrowRoomTopConveyor.X, Height - GrowRoomTopConveyor.CapDepth);
        Owner.Place(ConveyorConnector, GrowRoomTopConveyor.X, Height - GrowRoomTopConveyor.CapDepth);
        IsLastRoom = true;
    }

    private static SpriteRenderer Fitting(string sprite) =>
        new(SpriteCatalog.Current.Get(sprite)) { Order = GrowRoomTopConveyor.Order + 1, LeavesGroup = true };

    private void WritePlaque() => RoomNumberLabel.Text = LocalizationController.Format("label-roomPlaque", setting.RoomNumber);

    // This applies to every manager: one who was just replaced is no longer the group's, but the effects must end.
    private void OnAbilityChanged(ManagerLocationState manager)
    {
        if (manager.Role != ManagerRoles.GrowRoom)
            return;
        foreach (PlotComponent plot in plots)
            plot.FollowAbility();
        if (manager.Setting?.HasBoostType(BoosterTypes.AddSweeper) == true)
            RemoveExtraWorkers();
    }
}
