namespace Greenstack.Game;

/// <summary>
/// The current location's grow rooms, stacked on the processing room, with the rail and the cart that serve them.
/// </summary>
public sealed class GrowRoomController : Singleton<GrowRoomController>
{
    public const float RiseSeconds = 1.1f;

    private const float ExpansionX = 34;

    private readonly List<PlotGroupComponent> _plotGroups = [];
    private readonly List<PlotComponent> plots = [];
    private readonly SceneObject PlotsRoot = new("Groups");
    private readonly CartRail rail = new();

    /// <summary>
    /// Stands on the roof, at the pivot of the building site's picture, and
    /// rises with the roof. It is kept when the player travels.
    /// </summary>
    public SceneObject ExpandRoot { get; } = new("ExpandRoot") { X = ExpansionX };

    /// <summary>The plot that a strain is being picked for.</summary>
    public PlotComponent? SelectedPlot { get => field.OrNull(); set; }

    public BuyTableAlert BuyTableAlert { get; } = new();

    public GrowRoomTopConveyor TopConveyor => field ??= new(() => TopConveyorSpeed);

    public float TopConveyorSpeed =>
        DefaultSettings.TopConveyorSpeed * ManagerBoostQuery.ActiveConveyorSpeedMultiplier(LocationState);

    /// <summary>Null while the room isn't built.</summary>
    public CartController? Cart { get; private set; }

    /// <summary>The location's rooms are still being added.</summary>
    public bool IsBuilding { get; private set; }

    /// <summary>All tables, bought or not, from the lowest up. Unlike <see cref="GetPlots"/> it makes no copy.</summary>
    public ReadOnlyList<PlotComponent> Plots => new(plots);

    public ReadOnlyList<PlotGroupComponent> PlotGroups => new(_plotGroups);

    public PlotGroupSetting? NextPlotGroupSetting => LocationState.NextPlotGroupSetting;

    /// <summary>The current height of the roof. While a new room rises, that is below <see cref="ShopLayout.RoofY"/>.</summary>
    public float RoofY => _plotGroups is [.., var top] ? top.Owner.Y + top.Height : ShopLayout.GrowRoomY;

    public List<PlotComponent> GetPlots() => [.. plots];

    public PlotComponent? FindPlot(int index) => index >= 1 && index <= plots.Count ? plots[index - 1] : null;

    public PlotGroupComponent? FindPlotGroup(string plotGroupId) => _plotGroups.Find(group => group.PlotGroupId == plotGroupId);

    /// <summary>The highest planted table.</summary>
    public PlotComponent? FindLastPlot() => plots.FindLast(static plot => plot.IsAssigned);

    /// <summary>The next table to buy.</summary>
    public PlotComponent? _GetNextPlotToUpgradeInGroups()
    {
        foreach (PlotGroupComponent group in _plotGroups)
        {
            if (group.GetNextPlotToUpgrade() is { } plot)
                return plot;
        }

        return null;
    }

    /// <summary>The strain of a random planted table.</summary>
    public StrainSetting? GetRandProductionStrain()
    {
        StrainSetting? drawn = null;
        int candidates = 0;
        foreach (PlotComponent plot in plots)
        {
            if (plot.StrainSetting is { BudSprite: not null } strain && Jitter.Index(++candidates) == 0)
                drawn = strain;
        }

        return drawn;
    }

    /// <summary>
    /// Builds the location's rooms, with a new, empty cart. If a screen covers the shop, the upper rooms follow one by one,
    /// because eight rooms at once would make that screen halt.
    /// </summary>
    public void AddPlotGroups()
    {
        RemovePlotGroups();
        Cart = Owner.AddChildWith(new CartController(this));
        BuildOn();
    }

    public PlotGroupComponent AddPlotGroup(PlotGroupSetting plotGroupSetting, bool resizeAndSendEvent = true)
    {
        if (_plotGroups is [.., var top])
            top.Owner.KillTweens(complete: true);

        hideEndCap();
        var group = new PlotGroupComponent(plotGroupSetting, startPlotIndex: plots.Count + 1);
        PlotsRoot.Place(group, 0, RoofY);
        _plotGroups.Add(group);
        plots.AddRange(group.PlotComponents);
        group.Init();
        if (resizeAndSendEvent)
        {
            Resize();
            GameEvents.Trigger_GrowRoomExpanded();
        }

        return group;
    }

    /// <summary>Adds the room of an expansion that the record already counts. It rises from behind the one below.</summary>
    public void AddPlotGroupFromPurchase(PlotGroupSetting plotGroupSetting)
    {
        PlotGroupComponent group = AddPlotGroup(plotGroupSetting);
        float floor = group.Owner.Y;
        group.Owner.TweenY(floor, RiseSeconds).From(floor - group.Height).Eased(Ease.InOutCubic).OnUpdate(Resize);
        Resize();
    }

    /// <summary>Removes all rooms. The cart goes with them, so that it can't bring one location's load to another.</summary>
    public void RemovePlotGroups()
    {
        IsBuilding = false;
        TopConveyor.RemoveBuds();
        Cart?.Owner.DestroyNow();
        Cart = null;
        PlotsRoot.DestroyChildrenImmediate();
        _plotGroups.Clear();
        plots.Clear();
    }

    /// <summary>Makes the top conveyor of every room lead on upwards, because another room is about to be added.</summary>
    public void hideEndCap() => _plotGroups.ForEach(static group => group.IsLastRoom = false);

    /// <summary>Moves the rail, the conveyor, the building site and the sky up to the roof.</summary>
    public void Resize()
    {
        ExpandRoot.Y = rail.RoofY = RoofY;
        TopConveyor.Resize(RoofY);
        GameScene?.Outdoors.RoofY = RoofY;
    }

    protected override void OnAttach()
    {
        Owner.AddChild(ExpandRoot).AddChildWith(new GrowRoomExpandUI());
        Owner.AddChild(PlotsRoot);
        Owner.AddChildWith(TopConveyor);
        Owner.AddChildWith(rail);
        Owner.Add(BuyTableAlert);
    }

    protected override void OnStart()
    {
        AddPlotGroups();
        Listen(GameEvents.OnBeforeLocationChange, RemovePlotGroups);
        Listen(GameEvents.OnLocationChanged, AddPlotGroups);
        GameStateManager.OnCurrentPlotRebuilt += OnPlotRebuilt;
    }

    protected override void OnUpdate()
    {
        if (IsBuilding)
            BuildOn();
    }

    protected override void OnDestroy() => GameStateManager.OnCurrentPlotRebuilt -= OnPlotRebuilt;

    private void BuildOn()
    {
        ReadOnlySpan<PlotGroupSetting> missing = LocationState.BuiltPlotGroups;
        missing = missing[Math.Min(_plotGroups.Count, missing.Length)..];
        IsBuilding = !missing.IsEmpty && PopupController is { IsSceneCovered: true };
        foreach (PlotGroupSetting setting in IsBuilding ? missing[..1] : missing)
            AddPlotGroup(setting, resizeAndSendEvent: _plotGroups.Count == 0);
        if (IsBuilding)
            return;
        Resize();
        GameEvents.Trigger_GrowRoomExpanded();
        DispensaryController.Instance?.BinController.PopulateImages();
    }

    private void OnPlotRebuilt(PlotState record, bool haveWorkersChanged)
    {
        PlotComponent? plot = FindPlot(record.Index);
        if (haveWorkersChanged)
            plot?.RemoveWorkers();
        plot?.Refresh();
    }
}
