/*
 * Moves the clerk between the jar and the till and animates the bag to match a purchase that runs
 * elsewhere. Idle and Selling both ask PickCustomer in every update, and when the answer no longer
 * suits the state they leave through WalkOnTo. Walking then ends in the state that was stored
 * there. Everything here only reads the customer's progress, so her timing can't hold up a sale.
 */
namespace Greenstack.Game;

/// <summary>
/// The clerk. She packs a bag at the jar, takes it to the till when a purchase is near, and pushes it over the counter.
/// No sale waits for her.
/// </summary>
public sealed class DispensaryWorkerController(DispensaryController dispensary)
    : StateBehaviour<DispensaryWorkerController.WorkerState>
{
    private const float WalkSpeed = 90;
    private const float PackingX = 106;
    private const float TillX = 128;
    private const float PackingSeconds = 1.5f;

    private static readonly Vector2 BagFrom = new(150, 126);
    private static readonly Vector2 BagTo = new(212, 126);

    private readonly Puppet puppet = new("clerk");
    private readonly SpriteRenderer bag = new(SpriteCatalog.Current.Get("people/prop-bag")) { Order = 1 };
    private readonly ShopKeeperAnimCntl gestures = new(dispensary.Touch);
    /// <summary>
    /// Must be set before Walking begins, because it decides both where she walks and what she does
    /// on arrival.
    /// </summary>
    private WorkerState targetStateAfterWalk;

    public enum WorkerState
    {
        None = 0,
        Idle = 1,
        Walking = 2,
        Selling = 3,
    }

    public CustomerController? CustomerBeingHelped { get; private set; }

    /// <summary>Finds the next in line, once that one is about to buy.</summary>
    public bool PickCustomer()
    {
        // Assigned on failure too, so a customer who has left or isn't ready is never kept from an
        // earlier frame.
        CustomerBeingHelped = dispensary.NextCustomer is { IsAboutToBuy: true } next ? next : null;
        return CustomerBeingHelped is not null;
    }

    public void Bounce() => Owner.Wobble();

    protected override void OnAttach()
    {
        Owner.Position = new Vector2(PackingX, 50);
        Owner.Place(puppet, 0, 0, CustomerFigure.Zoom);
        // The bag hangs on the shop's art and not on her, so BagFrom and BagTo don't shift as she
        // walks or wobbles. Zoom 0 hides it until a purchase.
        dispensary.Art.Owner.Place(bag, BagFrom.X, BagFrom.Y, zoom: 0);
        Owner.Add(gestures);
        Initialize();
    }

    protected override void OnStart()
    {
        Listen(GameEvents.OnLocationChanged, Dress);
        Dress();
        ChangeState(WorkerState.Idle);
    }

    private void Idle_Update()
    {
        bool packs = timeInCurrentState < PackingSeconds && !dispensary.IsOutOfInventory;
        puppet.FacesLeft = packs;
        Act(packs ? "talk" : "idle");
        if (PickCustomer())
            WalkOnTo(WorkerState.Selling);
    }

    private void Walking_Enter() => puppet.Play("walk", 0.1f);

    private void Walking_Update()
    {
        float way = (targetStateAfterWalk == WorkerState.Selling ? TillX : PackingX) - Owner.X;
        float step = WalkSpeed * ManagerBoostQuery.ActiveCustomerWalkSpeedMultiplier(LocationState) * FrameTime.Delta;
        puppet.Face(way);
        // The clamp lands her exactly on the spot: with 1 unit left and a step of 1.5 she moves 1,
        // and the check below ends the walk in the same frame.
        Owner.X += Math.Clamp(way, -step, step);
        if (Math.Abs(way) <= step)
            ChangeState(targetStateAfterWalk);
    }

    private void Selling_Update()
    {
        // There is no return here: with no customer the progress below is 0, which shrinks the bag
        // away before she leaves. The state check further down then keeps the walk clip from being
        // replaced.
        if (!PickCustomer())
            WalkOnTo(WorkerState.Idle);

        bool serves = CustomerBeingHelped is { IsPurchasing: true } && !dispensary.IsOutOfInventory;
        PushBag(serves ? CustomerBeingHelped?.PurchaseProgress ?? 0 : 0);
        if (GetState() == WorkerState.Selling)
            Act(serves ? "serve" : dispensary.IsOutOfInventory && timeInCurrentState % 7 < 3.2f ? "talk" : "idle");
    }

    private void WalkOnTo(WorkerState state)
    {
        targetStateAfterWalk = state;
        ChangeState(WorkerState.Walking);
    }

    /// <summary>The bag appears in her hands, and reaches the customer's as the purchase ends.</summary>
    private void PushBag(float progress)
    {
        // The bag is at full size after a quarter of the purchase. It slides from 0.2 to 0.9 of
        // it, so at 0.55 it is halfway over the counter.
        bag.Owner.Zoom = CustomerFigure.Zoom * Ease.OutBack.At(progress * 4);
        bag.Owner.Position = Vector2.Lerp(BagFrom, BagTo, Ease.InOutSine.At((progress - 0.2f) / 0.7f));
    }

    private void Act(string clip) => puppet.Play(gestures.Gesture ?? clip);

    private void Dress() => puppet.Look = WholeLooks.Workers.Localize("clerk");
}
