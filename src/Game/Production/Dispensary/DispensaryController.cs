namespace Greenstack.Game;

/// <summary>The shop floor of the current location. It lets in customers, who turn its stock into cash.</summary>
public sealed partial class DispensaryController()
    : ShopRoom<DispensaryController>(ShopLayout.DispensaryY, ShopLayout.DispensaryHeight)
{
    /// <summary>The distance between two customers in line.</summary>
    public const float CustomerSpacing = 68;

    private const int FirstTutorialStepWithCustomers = (int)BaseGameTutorialStepId.CustomerAppears;
    private const int MostCustomers = 31;
    private const int MostCustomersUnmanaged = 3;
    private const string VipLootTable = "vip_customer";

    /// <summary>Oldest first.</summary>
    private readonly List<CustomerController> customers = [];

    private readonly CustomerLooks looks = new();
    private Pool<CustomerController>? pool;
    private float customerSpawnT;

    /// <summary>Whether there has been any stock since the player arrived. No line forms before that.</summary>
    private bool hasHadStock;

    public IReadOnlyList<CustomerController> Customers => customers;

    /// <summary>Those in line who aren't customers yet.</summary>
    public Extras Extras => field ??= new(this);

    /// <summary>The first in line, whether at the counter or still on the way there.</summary>
    public CustomerController? NextCustomer => customers.Find(static customer => customer.IsWaitingInLine);

    public bool IsOutOfInventory => Record.Balance < 1;

    private DispensaryState Record => LocationState.Dispensary;

    private Pool<CustomerController> Pool => pool ??= new(() => RoomArtContainer.AddChildWith(new CustomerController(this)));

    public CustomerController SpawnCustomer(bool IsTutorialCustomer)
    {
        CustomerController customer = Extras.TakeFirst() ?? BringToDoor();
        customer.Enter();
        customers.Add(customer);
        if (IsTutorialCustomer)
            customer.SetTutorial();
        if (RollVipDrop() is { } drop)
            customer.AddLootDrop(drop);
        return customer;
    }

    internal CustomerController BringToDoor()
    {
        CustomerController person = Pool.Take();
        person.Appear(looks.Next());
        return person;
    }

    /// <summary>How many wait in line ahead of a customer.</summary>
    internal int CustomerNumberOf(CustomerController customer)
    {
        int ahead = 0;
        for (int i = 0; i < customers.Count && customers[i] != customer; i++)
            ahead += customers[i].IsWaitingInLine ? 1 : 0;
        return ahead;
    }

    protected override void OnStart()
    {
        Listen(GameEvents.OnLocationChanged, OnLocationChanged);
        Listen(GameEvents.OnManagerActivated, Restock);
        DooberController.Required.JarsTarget = RestockDooberTarget;
    }

    protected override void OnUpdate()
    {
        // While the economy step pays the shop's income, whoever came in now would buy later, and be paid for twice.
        if (GameStateManager.EnableConstantUpdate)
            return;

        float lineFreeFor = AdvanceCustomers(FrameTime.Delta);
        bool isOpen = GameState.TutorialStepNumber >= FirstTutorialStepWithCustomers;
        Manager.Active = isOpen && GameState.HasCompletedDispensaryTutorial;
        hasHadStock |= !IsOutOfInventory;

        // Nobody comes to a shop that has no stock and grows nothing.
        if (isOpen && (hasHadStock || Record.Balance > 0 || LocationState.AssignedPlotCount > 0))
            AdmitCustomer(lineFreeFor);
        MoveLineUp(isOpen);
    }

    /// <summary>Returns the time that was left after the last sale, or all of it if there was none.</summary>
    private float AdvanceCustomers(float seconds)
    {
        float lineFreeFor = seconds;
        for (int i = 0; i < customers.Count; i++)
        {
            // Those behind can only move up in the time after the sale.
            CustomerController customer = customers[i];
            bool standsInLine = customer.GetState() == CustomerController.CustomerState.Idle;
            lineFreeFor = customer.Advance(standsInLine ? lineFreeFor : seconds) ?? lineFreeFor;
            if (customer.GetState() == CustomerController.CustomerState.Exited)
                Dismiss(i--);
        }

        return lineFreeFor;
    }

    private void MoveLineUp(bool isOpen)
    {
        CustomerController? last = null;
        int place = 0;
        float step = Record.WalkSpeed * FrameTime.Delta;
        foreach (CustomerController customer in customers)
        {
            if (!customer.IsWaitingInLine)
                continue;
            customer.MoveUp(place++, step);
            last = customer;
        }

        if (isOpen && hasHadStock)
            Extras.Advance(last, step, 1 / Record.CustomerRate);
    }

    private void AdmitCustomer(float lineFreeFor)
    {
        float interval = 1 / Record.CustomerRate;
        customerSpawnT += FrameTime.Delta;
        if (customerSpawnT < interval)
            return;

        bool isManaged = Record.HasAssignedManager;
        if (isManaged ? customers.Count >= MostCustomers : customers.Count >= MostCustomersUnmanaged || NextCustomer is not null)
            return;

        // The customer was due during this frame, and catches up on the rest of it, so that long frames don't cost sales.
        customerSpawnT = Math.Min(customerSpawnT - interval, isManaged ? FrameTime.Delta : lineFreeFor);
        SpawnCustomer(false).Advance(customerSpawnT);
    }

    private void Dismiss(int index)
    {
        SendAway(customers[index]);
        customers.RemoveAt(index);
    }

    private void SendAway(CustomerController person)
    {
        person.ChangeState(CustomerController.CustomerState.Exited);
        Pool.Put(person);
    }

    private LootDropData? RollVipDrop()
    {
        if (Record.Manager is not { IsBoostActive: true, CountValue: > 0, Setting: { } setting } manager
            || !setting.HasBoostType(BoosterTypes.VIPCustomers))
            return null;

        manager.CountValue--;
        if (LootDropController.RandomDropFromLootTable(VipLootTable) is not { } entry)
            return null;
        var drop = new LootDropData("customer");
        drop.Assign(entry, assignRandomDropValue: true);
        return drop;
    }

    private void OnLocationChanged()
    {
        while (customers.Count > 0)
            Dismiss(customers.Count - 1);
        while (Extras.TakeFirst() is { } person)
            SendAway(person);
        RefreshSkin();
        customerSpawnT = 0;
        hasHadStock = false;
    }

    private void Restock(ManagerLocationState manager)
    {
        float effect = RestockEffect(manager, ManagerRoles.Dispensary);
        if (effect <= 0)
            return;
        DispensaryState dispensary = manager.LocationState.Dispensary;
        dispensary.Balance += Math.Max(0, dispensary.BaseNimbaraSoldPerSale) * effect;
        DooberController.Instance?.DropJars(effect, GameScene.Required.ScreenCenter, RestockDooberTarget);
    }
}
