namespace Greenstack.Game;

/// <summary>
/// A customer: walks in along the line, waits, buys, pays and leaves. The dispensary hands out the time, first in line first,
/// and what one state leaves of it goes to the next. The figure may be ahead of all that, having come early: see
/// <see cref="EarlyComers"/>.
/// </summary>
public sealed class CustomerController(DispensaryController dispensary) : StateBehaviour<CustomerController.CustomerState>
{
    /// <summary>A tap on a walking customer is worth so many frames of walking.</summary>
    private const int FramesGainedByTap = 5;

    /// <summary>A customer who stops for a word does so this far from the counter, out of the next one's way.</summary>
    private const float ChatDistance = 64;

    private readonly CustomerFigure figure = new();

    /// <summary>In line, the way left to the counter; after the sale, the way made from it.</summary>
    private float distance;

    /// <summary>In line, how far from the counter the figure stands: never further than <see cref="distance"/>.</summary>
    private float shownDistance;

    /// <summary>Where the figure stood when the line last moved up.</summary>
    private float lastShownDistance;

    private float purchasingT;

    /// <summary>Seconds won by taps. They are spent at double speed, so that the customer hurries and doesn't jump.</summary>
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

    /// <summary>From the street until the sale.</summary>
    public bool IsWaitingInLine { get; private set; }

    public bool IsTutorialCustomer { get; private set; }

    public LootDropData? LootDrop { get; private set; }

    public bool IsLootDropCustomer => LootDrop is not null;

    public bool IsPurchasing => GetState() == CustomerState.Purchasing;

    public bool FinishedPurchase => !IsWaitingInLine;

    /// <summary>From 0 to 1, while buying.</summary>
    public float PurchaseProgress => purchasingT >= TransactionTime ? 1 : purchasingT / TransactionTime;

    /// <summary>How many wait ahead.</summary>
    public int CustomerNumber => dispensary.CustomerNumberOf(this);

    public float WalkSpeed => LocationState.Dispensary.WalkSpeed;

    /// <summary>The purchase is a few steps away at most.</summary>
    internal bool IsAboutToBuy => IsWaitingInLine && distance < 1.4f * DispensaryController.CustomerSpacing;

    internal bool IsInDoorway => shownDistance > Way.Length - DispensaryController.CustomerSpacing;

    private AnchorPath Way => IsWaitingInLine ? dispensary.LineCurve : dispensary.ExitCurve;

    private float TargetDistance => IsWaitingInLine ? DistanceOfPlace(CustomerNumber) : Way.Length;

    /// <summary>Who stands lower in the room stands further in front, and all stand in front of the furniture.</summary>
    public static int OrderAt(float y) => 200 - (int)y;

    /// <summary>The tutorial's customer doesn't keep the player waiting, and starts in the doorway.</summary>
    public void SetTutorial()
    {
        IsTutorialCustomer = true;
        MoveTo(Math.Max(TargetDistance, Way.Length - DispensaryController.CustomerSpacing));
    }

    /// <summary>Has the customer stop and talk for so long on the way out.</summary>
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
            headStart += FramesGainedByTap * FrameTime.SmoothDelta;
        figure.Bounce();
    }

    /// <summary>Stands outside the door, as nobody's customer yet.</summary>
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

    /// <summary>Becomes a customer: the time of the whole way in runs from now, wherever the figure stands.</summary>
    internal void Enter()
    {
        TransactionTime = LocationState.Dispensary.TransactionTime;
        purchasingT = 0;
        headStart = 0;
        ChangeState(CustomerState.Walking);
    }

    /// <summary>
    /// Lets the figure walk to its place in line, at most so far, unless the customer's own way has taken it there.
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

    /// <summary>Lives through some time. If the customer paid in it, returns what was left of it then.</summary>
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

    /// <summary>Returns the time that is left after paying; null while the purchase goes on.</summary>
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
