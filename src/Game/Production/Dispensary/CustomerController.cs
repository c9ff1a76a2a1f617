namespace Greenstack.Game;

/// <summary>
/// A customer, who walks in along the line, waits, buys, pays and leaves. The dispensary hands out the time, beginning
/// with the first in line, and what one state doesn't use is left for the next. The figure may be ahead of the
/// customer, if it came early: see <see cref="Extras"/>.
/// </summary>
public sealed class CustomerController(DispensaryController dispensary) : StateBehaviour<CustomerController.CustomerState>
{
    /// <summary>A tap on a walking customer is worth five frames of walking, however fast the computer is.</summary>
    private const float SecondsGainedByTap = 5 / 60f;

    /// <summary>Customers who stop to talk do so this far from the counter, out of the next one's way.</summary>
    private const float ChatDistance = 64;

    private readonly CustomerFigure figure = new();

    /// <summary>In line, the distance left to the counter; after the sale, the distance from it.</summary>
    private float distance;

    /// <summary>In line, how far from the counter the figure stands: never further than <see cref="distance"/>.</summary>
    private float shownDistance;

    /// <summary>Where the figure stood when the line last moved up.</summary>
    private float lastShownDistance;

    private float purchasingT;

    /// <summary>
    /// Seconds gained by taps. They are used up at double speed, so that the customer hurries instead of jumping.
    /// </summary>
    private float headStart;

    private float chatLeft;

    public enum CustomerState
    {
        Walking = 0,
        Purchasing = 1,

        /// <summary>Standing in line.</summary>
        Idle = 2,
        Exited = 3,
    }

    public float TransactionTime { get; private set; }

    /// <summary>True from the street until the sale.</summary>
    public bool IsWaitingInLine { get; private set; }

    public bool IsTutorialCustomer { get; private set; }

    public LootDropData? LootDrop { get; private set; }

    public bool IsLootDropCustomer => LootDrop is not null;

    public bool IsPurchasing => GetState() == CustomerState.Purchasing;

    public bool FinishedPurchase => !IsWaitingInLine;

    /// <summary>From 0 to 1, while buying.</summary>
    public float PurchaseProgress => purchasingT >= TransactionTime ? 1 : purchasingT / TransactionTime;

    /// <summary>How many customers are waiting ahead.</summary>
    public int CustomerNumber => dispensary.CustomerNumberOf(this);

    public float WalkSpeed => LocationState.Dispensary.WalkSpeed;

    /// <summary>The counter is only a few steps away.</summary>
    internal bool IsAboutToBuy => IsWaitingInLine && distance < 1.4f * DispensaryController.CustomerSpacing;

    internal bool IsInDoorway => shownDistance > Way.Length - DispensaryController.CustomerSpacing;

    private AnchorPath Way => IsWaitingInLine ? dispensary.LineCurve : dispensary.ExitCurve;

    private float TargetDistance => IsWaitingInLine ? DistanceOfPlace(CustomerNumber) : Way.Length;

    /// <summary>
    /// People who stand lower in the room are drawn further in front, and all of them in front of the furniture.
    /// </summary>
    public static int OrderAt(float y) => 200 - (int)y;

    /// <summary>The tutorial's customer doesn't keep the player waiting, and starts in the doorway.</summary>
    public void SetTutorial()
    {
        IsTutorialCustomer = true;
        MoveTo(Math.Max(TargetDistance, Way.Length - DispensaryController.CustomerSpacing));
    }

    /// <summary>Makes the customer stop and talk for this long on the way out.</summary>
    public void StayForChat(float seconds) => chatLeft = seconds;

    public void AddLootDrop(LootDropData lootDrop)
    {
        LootDrop = lootDrop;
        figure.LootDropUI.Show(lootDrop);
    }

    public void Tapped()
    {
        if (IsPurchasing)
            purchasingT = TransactionTime;
        else if (GetState() == CustomerState.Walking)
            headStart += SecondsGainedByTap;
        figure.Bounce();
    }

    /// <summary>Puts the figure outside the door. It isn't a customer yet.</summary>
    internal void Appear(string look)
    {
        IsWaitingInLine = true;
        IsTutorialCustomer = false;
        LootDrop = null;
        chatLeft = 0;
        shownDistance = lastShownDistance = Way.Length;
        MoveTo(Way.Length);
        figure.Dress(look);
        Owner.Active = true;
        figure.Walk();
        ChangeState(CustomerState.Idle);
    }

    /// <summary>Makes the figure a customer. The time for the whole way in starts now, wherever the figure stands.</summary>
    internal void Enter()
    {
        TransactionTime = LocationState.Dispensary.TransactionTime;
        purchasingT = 0;
        headStart = 0;
        ChangeState(CustomerState.Walking);
    }

    /// <summary>
    /// Lets the figure walk towards its place in line, by one step at most, unless the customer has already come further.
    /// </summary>
    internal void MoveUp(int place, float step)
    {
        float reached = Math.Max(DistanceOfPlace(place), lastShownDistance - step);
        if (reached < shownDistance)
            Show(reached);
        if (shownDistance < lastShownDistance)
            figure.Walk();
        else if (!IsPurchasing && step > 0)
            figure.Stand(isTalking: shownDistance == 0);
        lastShownDistance = shownDistance;
    }

    /// <summary>Lets some time pass. If the customer pays during it, returns what is left of it after that.</summary>
    internal float? Advance(float seconds)
    {
        if (chatLeft > 0 && FinishedPurchase && distance >= ChatDistance)
        {
            Chat(seconds);
            return null;
        }

        if (GetState() == CustomerState.Idle && distance > TargetDistance)
            ChangeState(CustomerState.Walking);
        if (GetState() == CustomerState.Walking)
            seconds = Walk(seconds);
        if (!IsPurchasing || Purchase(seconds) is not { } left)
            return null;
        Walk(left);
        return left;
    }

    protected override void OnAttach()
    {
        Owner.Add(figure);
        Initialize();
        stateMachine.Enabled = false;
    }

    private void Exited_Enter() => Owner.Active = false;

    private float DistanceOfPlace(int place) => Math.Min(place * DispensaryController.CustomerSpacing, Way.Length);

    private void Chat(float seconds)
    {
        chatLeft -= seconds;
        if (chatLeft > 0)
            figure.Stand(isTalking: true);
        else
            figure.Walk();
    }

    /// <summary>Returns the time that is left after arriving.</summary>
    private float Walk(float seconds)
    {
        float hurry = Math.Min(headStart, seconds);
        headStart -= hurry;
        float target = TargetDistance;
        float needed = Math.Abs(target - distance) / WalkSpeed;
        if (seconds + hurry < needed)
        {
            MoveTo(float.Lerp(distance, target, (seconds + hurry) / needed));
            return 0;
        }

        MoveTo(target);
        headStart = 0;
        ChangeState(target switch
        {
            _ when !IsWaitingInLine => CustomerState.Exited,
            > 0 => CustomerState.Idle,
            _ => CustomerState.Purchasing,
        });
        return Math.Min(seconds, seconds + hurry - needed);
    }

    private void MoveTo(float newDistance)
    {
        distance = newDistance;
        Show(IsWaitingInLine ? Math.Min(shownDistance, distance) : distance);
    }

    private void Show(float at)
    {
        shownDistance = at;
        Owner.Position = dispensary.Owner.ToLocal(Way.PointAt(at / Way.Length));
        figure.FollowPlace();
    }

    /// <summary>Returns the time that is left after paying; null while the purchase isn't finished.</summary>
    private float? Purchase(float seconds)
    {
        if (dispensary.IsOutOfInventory)
        {
            purchasingT = 0;
            figure.WaitForStock(seconds);
            return null;
        }

        purchasingT += seconds;
        figure.Pay(PurchaseProgress);
        if (purchasingT < TransactionTime)
            return null;
        CompleteSale();
        return purchasingT - TransactionTime;
    }

    private void CompleteSale()
    {
        figure.Carry(dispensary.BinController.GetRandItem()?.BudSprite);
        figure.Walk();
        IsWaitingInLine = false;
        dispensary.ShowSale(DispensarySale.Make(LocationState));
        ChangeState(CustomerState.Walking);
        if (LootDrop is not { } drop)
            return;
        LootDrop = null;
        drop.Award();
        figure.LootDropUI.HandOver(drop);
    }
}
