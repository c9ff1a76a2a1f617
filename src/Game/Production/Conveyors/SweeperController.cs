/*
 * Runs a sweeper as a state machine that moves stock from tables to the dispensary. Idle picks a
 * table, Walking goes there, Loading takes its stock, a second walk leads back, and Unloading adds
 * the tray to the dispensary's balance before Idle starts again. WalkTo stores the destination and
 * the state to enter on arrival, so both walks share the same code. The Enter and Update methods
 * have no caller here and are matched to the enum by name, so rename them together.
 */
namespace Greenstack.Game;

/// <summary>
/// A helper who climbs the lift's rail with a tray, and carries one table's stock per trip down to the dispensary. No room
/// employs one, since the income while the player is away is calculated with the cart alone.
/// </summary>
public sealed class SweeperController : StateBehaviour<SweeperController.SweeperState>
{
    public const float LeaveSeconds = 5;

    /// <summary>
    /// How long a scoop and a toss take, and how long the sweeper keeps to the tables' order before going to the fullest.
    /// </summary>
    private const float Beat = 0.2f;

    /// <summary>From the dispensary's shelves to the foot of the rail.</summary>
    private static readonly Vector2 UnloadPosOffset = new(-140, -60);

    private readonly SweeperFigure figure = new();
    private PlotComponent? targetPlotComponent;
    private StrainSetting? carried;
    private int lastLoadedPlotIndex = -1;
    private Vector2 walkStartPos;
    private Vector2 targetWalkPos;
    private SweeperState targetStateAfterWalk;
    private float walkDuration;
    private float walkT;

    public enum SweeperState
    {
        Idle = 0,
        Walking = 1,
        Loading = 2,
        Unloading = 3,
        Leaving = 4,
    }

    public double amountOnTray { get; private set; }

    public double CarryingCapacity => LocationState.ProcessingRoom.Production;

    private static Vector2 UnloadPosition => GameScene.Required.Dispensary.RestockDooberTarget.WorldPosition + UnloadPosOffset;

    /// <summary>What is on the tray is lost.</summary>
    public void PlayLeaveAnimation()
    {
        if (GetState() == SweeperState.Leaving)
            return;

        // Old routines are stopped before the timer for Destroy is set, so that the stop can't
        // cancel it too.
        StopAllRoutines();
        figure.Leave();
        After(LeaveSeconds, Owner.Destroy);
        ChangeState(SweeperState.Leaving, StateTransition.Overwrite);
    }

    protected override void OnAttach()
    {
        Owner.Add(figure);
        Owner.Place(new AmountTag(() => amountOnTray), 0, 126);
        Initialize();
    }

    protected override void OnStart()
    {
        // Walks to a table and back both end at this X, so starting on it keeps the first climb
        // vertical as well.
        Owner.WorldPosition = Owner.WorldPosition with { X = UnloadPosition.X };
        // A sweeper that was told to leave before its start already has a state, and must not be
        // sent back to Idle.
        if (GetState() is null)
            After(Beat, () => ChangeState(SweeperState.Idle));
    }

    private void Idle_Enter() => figure.Puppet.Strike("carry");

    private void Idle_Update()
    {
        targetPlotComponent = timeInCurrentState <= Beat ? NextInTurn() : Fullest();
        if (targetPlotComponent is { } table)
            WalkTo(UnloadPosition with { Y = table.LoadHeight }, SweeperState.Loading);
    }

    private void Walking_Enter()
    {
        figure.Puppet.Play("carry");
        walkT = 0;
        walkStartPos = Owner.WorldPosition;
        float speed = DefaultSettings.CartSpeedBase;
        walkDuration = speed > 0 ? Vector2.Distance(walkStartPos, targetWalkPos) / speed : 1;
    }

    private void Walking_Update()
    {
        walkT += FrameTime.SmoothDelta;
        // Testing for arrival first also covers a walk of no length: its duration is 0, so the
        // division is never reached. Otherwise 300 units at a speed of 100 take 3 seconds.
        bool hasArrived = walkT >= walkDuration;
        Owner.WorldPosition = hasArrived ? targetWalkPos : Vector2.Lerp(walkStartPos, targetWalkPos, walkT / walkDuration);
        if (hasArrived)
            ChangeState(targetStateAfterWalk);
    }

    private void Loading_Enter()
    {
        figure.Bud = null;
        figure.Puppet.Strike("scoop");
        // Noted on arrival, before anything is taken, so the turn moves on even if this table
        // turns out to be gone.
        lastLoadedPlotIndex = targetPlotComponent?.Index ?? -1;
    }

    private void Loading_Update()
    {
        // The table may have vanished or lost its plant during the walk.
        if (targetPlotComponent.OrNull() is not { StrainSetting: { } strain } table)
        {
            ChangeState(SweeperState.Idle);
            return;
        }

        if (timeInCurrentState <= Beat)
            return;

        carried = strain;
        figure.Bud = strain.BudSprite;
        // Stock may have dropped below 1 since the table was chosen; the sweeper then stays in
        // Loading and looks again at the next update.
        if (table.Stock < 1)
            return;

        amountOnTray += table.TakeStock(CarryingCapacity - amountOnTray);
        WalkTo(UnloadPosition, SweeperState.Unloading);
    }

    private void Unloading_Enter()
    {
        figure.Puppet.Strike("toss");
        GameScene?.Dispensary.BinController.FillNext(figure.Bud, carried?.Rarity ?? default);
        LocationState.Dispensary.Balance += amountOnTray;
        amountOnTray = 0;
    }

    private void Unloading_Update()
    {
        if (timeInCurrentState <= Beat)
            return;

        figure.Bud = null;
        ChangeState(SweeperState.Idle);
    }

    private void WalkTo(Vector2 place, SweeperState then)
    {
        // Both fields must be set before the state changes, since Walking_Enter works out the
        // duration from the target.
        targetWalkPos = place;
        targetStateAfterWalk = then;
        ChangeState(SweeperState.Walking);
    }

    private static bool IsLoadable(PlotComponent table) => table is { IsAssigned: true, Stock: >= 1 };

    /// <summary>The first stocked table above the last one served; after the highest, the lowest.</summary>
    private PlotComponent? NextInTurn()
    {
        PlotComponent? lowest = null;
        PlotComponent? highest = null;
        foreach (PlotComponent table in GameScene.Required.GrowRoom.Plots)
        {
            if (!IsLoadable(table))
                continue;
            if (table.Index > lastLoadedPlotIndex)
                return table;
            lowest ??= table;
            highest = table;
        }

        // Reached when no stocked table lies above the last one. With 1 and 2 stocked and 2 served
        // last, the turn wraps to 1. With 0 and 1 stocked it yields null, and Idle keeps asking
        // until the beat is over and Fullest takes over.
        return highest?.Index == lastLoadedPlotIndex ? lowest : null;
    }

    private static PlotComponent? Fullest()
    {
        PlotComponent? fullest = null;
        foreach (PlotComponent table in GameScene.Required.GrowRoom.Plots)
        {
            // The strict comparison lets the earlier table win a tie: of stocks 5, 9 and 9, the
            // second is chosen.
            if (IsLoadable(table) && table.Stock > (fullest?.Stock ?? 0))
                fullest = table;
        }

        return fullest;
    }
}
