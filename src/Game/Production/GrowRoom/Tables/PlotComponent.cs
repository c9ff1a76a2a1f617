namespace Greenstack.Game;

/// <summary>
/// One table with its row of the room, whether it has been bought or not: its plants, its workers and its stock. Its origin is on
/// the row's lower edge, at x = 0 in the world. All of its child objects are drawn with the row, and skipped with it.
/// </summary>
public sealed partial class PlotComponent : TouchableObject
{
    /// <summary>Tables count down from here in the drawing order, so that lower ones are drawn over higher ones.</summary>
    public const int HighestOrder = 300;

    /// <summary>The most telling part of <see cref="Art"/> for a picture: from the basket to the last plant.</summary>
    public static readonly Rect Showpiece = Rect.FromEdges(38, 4, 394, ShopLayout.RowHeight);

    private const float DropInterval = 0.1f;

    private static readonly Rect Reach = new Rect(ShopLayout.Left, 0, ShopLayout.Width, ShopLayout.RowHeight).Grow(40);

    private readonly List<PlantComponent> plants = [];
    private readonly SortingGroup TableSortGroup;
    private readonly TableFurniture furniture;
    private readonly TableAnimationController flights;
    private readonly PlotTouchController touch;

    public PlotComponent(PlotGroupComponent group, int index)
    {
        Group = group;
        Index = index;
        TableSortGroup = new SortingGroup { Order = HighestOrder - index, Bounds = Reach };
        furniture = new TableFurniture(index);
        flights = new TableAnimationController(this);
        touch = new PlotTouchController(this);
        TableFillBasket = new TableBasket(this);
        Belt = new TableConveyor(this);
        PBB = new PlotBuyButton(this);
        PUB = new PlotUpgradeButton(this);
    }

    /// <summary>Raised when a bud has been cut, with whether a tap did it, and what the bud is worth.</summary>
    public event Action<bool, double>? OnBudProduced;

    /// <summary>The table's number in its location, from 1.</summary>
    public int Index { get; }

    public PlotGroupComponent Group { get; }

    public string PlotGroupId => Group.PlotGroupId;

    public PlotGroupState PlotGroup => Group.State;

    public PlotState PlotState => LocationState.FindOrCreatePlot(Index);

    public PlotSetting? PlotSetting => PlotState.PlotSetting;

    public string PlotKey => PlotState.PlotKey;

    public bool IsAssigned => PlotState.IsAssigned;

    public StrainSetting? StrainSetting =>
        PlotState is { IsAssigned: true } record ? GameSettingsManager.FindStrain(record.StrainKey) : null;

    /// <summary>What it produces now, with all boosts.</summary>
    public PlotProductionInfo Stats => GameStateQuery.GetPlotProductionStats(LocationState, PlotKey);

    /// <summary>What is in the basket: the record's stock without the buds that are still in the air.</summary>
    public double Stock => Math.Max(0, PlotState.ProductionAmount - flights.ValueInFlight);

    /// <summary>Shown while a strain is planted.</summary>
    public SceneObject AssignedPlotRoot { get; } = new("Assigned") { Active = false };

    /// <summary>Shown while the table is still to be bought.</summary>
    public SceneObject UnAssignedPlotRoot { get; } = new("Unassigned");

    /// <summary>The middle of the table, for arrows to point at.</summary>
    public SceneObject WateringRoot { get; } = new("Middle") { Position = TableLayout.Area.Center };

    /// <summary>The world height at which the cart stops here.</summary>
    public float LoadHeight => Owner.WorldPosition.Y + TableLayout.CartStopY;

    public PlotBuyButton PBB { get; }

    public PlotUpgradeButton PUB { get; }

    public TableBasket TableFillBasket { get; }

    public TableConveyor Belt { get; }

    public ConveyorAnimator Conveyor => Belt.Animator;

    public TableFxController TableFxCntrl { get; } = new();

    public ReadOnlyList<PlantComponent> Plants => new(plants);

    public bool HasAddedPlants => plants.Count > 0;

    /// <summary>Everything that is drawn of the row.</summary>
    public SortingGroup Art => TableSortGroup;

    /// <summary>Whether the row was in sight when the scene was last drawn.</summary>
    public bool WasSeen => TableSortGroup.WasSeen;

    public double TimeSinceTapped => touch.TimeSinceTouch;

    /// <summary>The table below.</summary>
    public PlotComponent? GetLeftAdjacentPlot => GameScene?.FindPlot(Index - 1);

    /// <summary>The table above.</summary>
    public PlotComponent? GetRightAdjacentPlot => GameScene?.FindPlot(Index + 1);

    /// <summary>Tables are bought from the lowest up.</summary>
    public bool isNextPlot => Index == 1 || GetLeftAdjacentPlot is { IsAssigned: true };

    /// <summary>
    /// Buys the table and plants it. If the cash is short or the table has
    /// already been bought, it returns false and nothing changes.
    /// </summary>
    public bool AssignStrain(StrainSetting strain)
    {
        if (!PlotState.TryPlant(strain))
            return false;

        furniture.Unveil();
        ShowPlanting();
        AnalyticsManager.Send("plant_strain", Describe(strain, "strain"));
        return true;
    }

    /// <summary>
    /// Swaps the strain and keeps the stock. It takes no fee; for that, see <see cref="PlotState.TryPayReplantFee"/>.
    /// </summary>
    public bool ReplantStrain(StrainSetting strain, bool isAutoReplant = false)
    {
        if (!IsAssigned)
        {
            Log.Error("Attempt to replant when strain not assigned");
            return false;
        }

        StrainSetting? replaced = StrainSetting;
        PlotState.Replant(strain);
        ShowReplanting();
        if (!isAutoReplant)
            ReportReplanting(replaced, strain);
        return true;
    }

    /// <summary>Shows the plants of the strain that is now in the record, with a new crew.</summary>
    public void ShowReplanting()
    {
        RemoveWorkers();
        ShowPlanting();
        TableFillBasket.Fill = 0;
    }

    /// <summary>Sets the table back to level 1 with an empty basket. It keeps its strain, with new plants.</summary>
    public void ClearPlot()
    {
        RemoveWorkers();
        RemovePlants();
        Belt.RemoveConveyorBuds();
        PlotState.LoadDefaults();
        GameStateQuery.ClearPPSCache();
        TableFillBasket.Fill = 0;
        Refresh();
    }

    /// <summary>Updates the table from its record.</summary>
    public void Refresh()
    {
        if (PlotSetting is null)
            return;

        bool isPlanted = IsAssigned;
        AssignedPlotRoot.Active = isPlanted;
        UnAssignedPlotRoot.Active = !isPlanted;
        Conveyor.Pause = !isPlanted;
        if (isPlanted && !HasAddedPlants)
        {
            furniture.Unveil(atOnce: true);
            AddPlants(isNewPlant: false);
            AddWorkers(areNew: false);
        }

        FollowAbility();
    }

    /// <summary>Celebrates an upgrade: every plant shakes and, if asked to, sparkles.</summary>
    public void Celebrate(bool withSparkles = true)
    {
        foreach (PlantComponent plant in plants)
            plant.Shake(ignoreIfTweening: true);
        if (withSparkles)
            TableFxCntrl.Sparkle();
    }

    /// <summary>
    /// Sends a bud to the basket. Its value is in the record at once, so that no save, journey or replanting can lose it. The
    /// basket and the cart only get it when it lands.
    /// </summary>
    public void RunBudAnimation(PlantComponent plant, double value, bool tapped)
    {
        PlotState.AddProduction(value);
        flights.RunBudAnimation(plant, value, tapped);
        OnBudProduced?.Invoke(tapped, value);
    }

    /// <summary>Takes stock from the basket, and returns how much it took.</summary>
    public double TakeStock(double atMost)
    {
        double stock = Stock;
        double taken = Math.Clamp(atMost, 0, stock);

        // With large amounts, a subtraction could leave thousands in an emptied basket because of rounding.
        PlotState.ProductionAmount = taken < stock ? PlotState.ProductionAmount - taken : flights.ValueInFlight;
        TableFillBasket.UpdateBasketMaxFill();
        return taken;
    }

    /// <summary>Adjusts the workers, plants and effects to the ability that is running in the group, if any.</summary>
    internal void FollowAbility()
    {
        if (!HasAddedPlants)
            return;
        RemoveExtraWorkers();
        AddWorkers();

        ManagerLocationState? manager = Group.ActiveManager;
        TableFxCntrl.RunTableBoostFx(manager?.Boost?.BoosterType ?? BoosterTypes.None);
        flights.HasSuperBuds = manager?.Setting?.HasBoostType(BoosterTypes.SuperBuds) ?? false;
        foreach (PlantComponent plant in plants)
            plant.IsDancing = manager?.Setting?.Rarity == RarityLevels.Legendary;
    }

    protected override void OnAttach()
    {
        Owner.Add(TableSortGroup);
        Owner.AddChildWith(furniture);
        Owner.AddChildWith(touch);
        Owner.AddChild(WateringRoot);
        Owner.AddChild(UnAssignedPlotRoot);
        Owner.AddChild(AssignedPlotRoot);
        AssignedPlotRoot.AddChildWith(Belt);
        AssignedPlotRoot.AddChildWith(TableFillBasket);
        AssignedPlotRoot.AddChildWith(TableFxCntrl);
        AssignedPlotRoot.AddChildWith(flights);
        UnAssignedPlotRoot.AddChildWith(PBB);
        AssignedPlotRoot.AddChildWith(PUB);
        AssignedPlotRoot.AddChildWith(new PlotReplantButton(this));
        flights.Delivered += TableFillBasket.Catch;
    }

    protected override void OnStart() => Listen(GameEvents.OnGameConfigReloaded, Refresh);

    private void ShowPlanting()
    {
        AddPlants(isNewPlant: true);
        SoundManager.Play("Plant-Planted");
        Refresh();
    }

    private void RemovePlants()
    {
        foreach (PlantComponent plant in plants)
            plant.Remove();
        plants.Clear();
    }

    private void AddPlants(bool isNewPlant)
    {
        RemovePlants();
        if (StrainSetting is not { } strain)
            return;

        var art = new StrainArt(strain);
        for (int i = 0; i < TableLayout.PlantCount; i++)
        {
            Vector2 place = TableLayout.Plant(i);
            plants.Add(AssignedPlotRoot.Place(new PlantComponent(art, i), place.X, place.Y));
            if (isNewPlant)
                plants[i].DropIn(delay: (i + 1) * DropInterval);
        }

        TableFillBasket.Art = art;
    }

    private Dictionary<string, object> Describe(StrainSetting strain, string name) => new()
    {
        [name] = strain.Key,
        [$"{name}_level"] = GameState.FindOrCreateStrainState(strain.Key, LocationState.LocationId).Level,
        ["row_num"] = Index,
        ["location"] = LocationState.LocationId,
        ["seeds_available"] = StrainStateQuery.TotalSeedsAvailable,
    };

    private void ReportReplanting(StrainSetting? replaced, StrainSetting planted)
    {
        int highest = LocationState.GrowRoom.HighestPlotPlanted;
        AnalyticsManager.Send("replant_row", new(Describe(planted, "new_strain"))
        {
            ["strain_rarity_replaced"] = $"{replaced?.Rarity}",
            ["strain_rarity_planted"] = $"{planted.Rarity}",
            ["normalized_row_position"] = (float)Index / highest,
            ["rows_from_max"] = highest - Index,
        });
    }
}
