namespace Greenstack.Game;

/// <summary>
/// The cart. It climbs from table to table until it is full or there are none left, and brings its load down to the processing
/// room. From then on the load counts as the dispensary's stock. What the cart carries is never saved.
/// </summary>
public sealed class CartController(GrowRoomController room) : PunctualBehaviour<CartController.CartState>
{
    public const float RailX = -12;

    /// <summary>
    /// Beside the hopper, one row and one header below the first table's stop. This makes every trip exactly as long as
    /// <see cref="ProcessingRoomState.CartTravelDistance"/> says.
    /// </summary>
    public const float UnloadY = ShopLayout.GrowRoomY + TableLayout.CartStopY - ShopLayout.RowHeight - ShopLayout.HeaderHeight;

    /// <summary>The tutorial step from which the very first load may leave.</summary>
    private const int FirstLoadStep = (int)BaseGameTutorialStepId.ExplainCart;

    /// <summary>A table that was passed over as too empty is checked again within this distance.</summary>
    private const float _revisionRadius = 20;

    private readonly List<StrainSetting> _containedSettings = new(capacity: 64);
    private readonly CartFigure figure = new();
    private PlotComponent? _targetTableComponent;
    private PlotComponent? _discardedTable;
    private int _lastTableIndex = -1;
    private float _stateTimer;
    private bool _goingUp = true;
    private bool _waitForFullStock;

    public enum CartState
    {
        Idle,
        Moving,
        Loading,
        Unloading,
    }

    /// <summary>Raised when a load has been added to the dispensary's stock, with its size and one of its strains.</summary>
    public static GameEvent<double, StrainSetting> OnUnloaded => World.Shared<Signals>().Unloaded;

    public double LoadedCount { get; private set; }

    public double CarryingCapacity => LocationState.ProcessingRoom.Production;

    public float PickSpeed => LocationState.ProcessingRoom.CartSpeed;

    public float ReturnSpeed => LocationState.ProcessingRoom.CartSpeedBack;

    public float MoveSpeed
    {
        get
        {
            float speed = _targetTableComponent is null ? ReturnSpeed : PickSpeed;
            DefaultSettings limits = DefaultSettings;
            return speed < limits.CartMinSpeed ? limits.CartMinSpeed : Math.Min(speed, limits.CartMaxSpeed);
        }
    }

    protected override void OnAttach()
    {
        Owner.Position = new Vector2(RailX, UnloadY);
        Owner.AddChildWith(figure);
    }

    protected override void OnStart()
    {
        _waitForFullStock = !GameState.HasCompletedIntroTutorial;
        ChangeState(CartState.Idle);
        ShowAbility();
        Listen(GameEvents.OnManagerActivated, _ => ShowAbility());
        Listen(GameEvents.OnManagerDeactivated, _ => ShowAbility());
    }

    private void Idle_Update()
    {
        _targetTableComponent = LoadedCount < CarryingCapacity ? GetNextTable() : null;
        if (_targetTableComponent is not null || LoadedCount > 0)
            ChangeState(CartState.Moving);
        else
            BeginTrip();
    }

    private void Moving_Update()
    {
        if (_targetTableComponent is { IsAlive: false })
        {
            ChangeState(CartState.Idle);
            return;
        }

        Revisit();
        float height = Owner.Y;
        bool hasArrived = Travel(ref height, _targetTableComponent?.LoadHeight ?? UnloadY, MoveSpeed);
        Owner.Y = height;
        if (hasArrived)
            ChangeState(_targetTableComponent is null ? CartState.Unloading : CartState.Loading);
    }

    private void Loading_Enter() => _stateTimer = 0;

    private void Loading_Update()
    {
        // While the economy step pays the shop's income, a load that is sold later would be paid for twice.
        if (GameStateManager.EnableConstantUpdate)
            return;

        PlotComponent? table = _targetTableComponent.OrNull();
        if (table is { Stock: >= 1, StrainSetting: { } strain })
        {
            _waitForFullStock &= GameState.TutorialStepNumber < FirstLoadStep;
            if (_waitForFullStock)
                return;
            if (_stateTimer == 0)
                figure.TakeFrom(table, DefaultSettings.LoadTime);
            if (!RunTimer(ref _stateTimer, DefaultSettings.LoadTime))
                return;
            Load(table, strain);
        }

        _lastTableIndex = table?.Index ?? _lastTableIndex;
        ChangeState(CartState.Idle);
    }

    private void Unloading_Enter()
    {
        _stateTimer = 0;
        figure.Pour(DefaultSettings.UnloadTime);
    }

    private void Unloading_Update()
    {
        if (!RunTimer(ref _stateTimer, DefaultSettings.UnloadTime))
            return;

        double load = LoadedCount;
        StrainSetting sample = _containedSettings[Jitter.Index(_containedSettings.Count)];
        LocationState.Dispensary.Balance += load;
        LoadedCount = 0;
        _containedSettings.Clear();
        BeginTrip();
        ChangeState(CartState.Idle);
        OnUnloaded.Raise(load, sample);
    }

    private void BeginTrip()
    {
        _lastTableIndex = -1;
        _goingUp = true;
    }

    private void Load(PlotComponent table, StrainSetting strain)
    {
        double capacity = CarryingCapacity;
        double space = capacity - LoadedCount;
        double taken = table.TakeStock(space);

        // A rounding error mustn't leave a full cart slightly short, or it would climb on for nothing.
        LoadedCount = taken == space ? capacity : LoadedCount + taken;
        _containedSettings.Add(strain);
        figure.Add(strain, LoadedCount, (float)(LoadedCount / capacity));
    }

    /// <summary>
    /// On the way up: the next table with stock, or else the highest. Tables above an unplanted one aren't served.
    /// </summary>
    private PlotComponent? GetNextTable()
    {
        _discardedTable = null;
        PlotComponent? above = null;
        int index = Math.Max(0, _lastTableIndex);
        while (_goingUp && room.FindPlot(++index) is { IsAssigned: true } table)
        {
            above = table;
            if (table.Stock >= 1)
                break;
            _discardedTable ??= table;
        }

        _goingUp = above is not null;
        return above ?? (DefaultSettings.UnloadAfterLastTable ? null : room.FindPlot(_lastTableIndex - 1));
    }

    /// <summary>Stops at the first table that was passed over, if it has got some stock since.</summary>
    private void Revisit()
    {
        if (_targetTableComponent is null || _discardedTable is not { IsAlive: true } skipped)
            return;
        float above = skipped.LoadHeight - Owner.Y;
        if (above < 0)
            _discardedTable = null;
        else if (above <= Math.Max(_revisionRadius, MoveSpeed * FrameTime.Delta) && skipped.Stock > 1)
            _targetTableComponent = skipped;
    }

    private void ShowAbility() => figure.ShowBoosts(
        isRoomy: ManagerBoostQuery.ActiveProcessingProductionMultiplier(LocationState) > 1,
        isSwift: ManagerBoostQuery.ActiveConveyorSpeedMultiplier(LocationState) > 1);

    private sealed class Signals
    {
        public GameEvent<double, StrainSetting> Unloaded { get; } = new();
    }
}
