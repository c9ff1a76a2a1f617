namespace Greenstack.Game;

/// <summary>
/// A room's place for its one manager: that of a plot group, the processing room or the
/// dispensary. All hiring goes through here, with or without a screen.
/// </summary>
/// <param name="plotGroupId">Chooses among the grow rooms; the other roles ignore it.</param>
public sealed class ManagerPost(GrowLocationState location, ManagerRoles role, string plotGroupId = "") : BaseNonComponent
{
    public ManagerRoles Role => role;

    public string PlotGroupId => plotGroupId;

    /// <summary>The slot of the room's manager; 0 or less means nobody.</summary>
    public int AssignedId => role == ManagerRoles.GrowRoom ? Group.ManagerId : BigRoom?.ManagerId ?? 0;

    public ManagerLocationState? AssignedManager => location.FindManager(AssignedId);

    private PlotGroupState Group => location.GrowRoom.FindOrCreatePlotGroup(plotGroupId);

    private StateWithLevelMilestones? BigRoom => role switch
    {
        ManagerRoles.StockRoom => location.ProcessingRoom,
        ManagerRoles.Dispensary => location.Dispensary,
        _ => null,
    };

    /// <summary>The posts of all the rooms that a location has built.</summary>
    public static IEnumerable<ManagerPost> AllAt(GrowLocationState location) =>
    [
        .. location.BuiltPlotGroups.ToArray().Select(row => new ManagerPost(location, ManagerRoles.GrowRoom, row.PlotGroupId)),
        new(location, ManagerRoles.StockRoom),
        new(location, ManagerRoles.Dispensary),
    ];

    /// <summary>The slots of the country's managers of this role, in the order of the lists. Missing slots are created.</summary>
    public List<ManagerLocationState> Candidates() =>
    [
        .. ManagerStateQuery.InListOrder(GameSettingsManager.FindManagersForCountry(location.CountryId))
            .Where(manager => manager.Role == role)
            .Select(location.FindOrCreateManager),
    ];

    /// <summary>Hiring that manager would cut short the ability of the one who is here now.</summary>
    public bool WouldInterrupt(ManagerLocationState manager) =>
        AssignedManager is { IsBoostActive: true } present && present != manager;

    /// <summary>
    /// Takes the price if it is a first hire, puts the manager into the room and starts the ability. Whoever was at work here
    /// goes to rest. If there is too little cash or the manager isn't available, it returns false and nothing changes.
    /// </summary>
    public bool TryHire(ManagerLocationState manager)
    {
        if (manager.Role != role || !(manager.NeedsPurchase || manager.IsUnlocked))
            return false;

        bool isReplacement = WouldInterrupt(manager);
        bool pays = isReplacement ? !manager.HasPurchased : manager.NeedsPurchase;
        if (pays && !manager.TryPurchase(isReplacement ? "unlock_manager" : "manager_cash_purchase"))
            return false;

        // An ability that ran out a moment ago must be ended before the new one starts, or its end would be missed.
        manager.AdvancePhase();
        if (isReplacement)
            AssignedManager?.StartCooldown();

        CountHire();
        Assign(manager);
        manager.ActivateBoost();
        manager.Report("activate_manager");
        return true;
    }

    /// <summary>Gives the room to a manager free of charge, without touching the ability. For tools and tests.</summary>
    public void Appoint(ManagerLocationState manager)
    {
        manager.TakeOn();
        Assign(manager);
    }

    /// <summary>Only moves the manager here, and out of any other grow room. No timers are touched.</summary>
    public void Assign(ManagerLocationState manager)
    {
        if (role == ManagerRoles.GrowRoom)
        {
            while (ManagerBoostQuery.GetPlotGroupForGrowManager(location, manager.ManagerId) is { } former)
                former.LoadDefaults();
            Group.ManagerId = manager.ManagerId;
        }
        else
        {
            BigRoom?.ManagerId = manager.ManagerId;
        }

        GameStateQuery.ClearPPSCache();
        GameEvents.Trigger_ManagerAssigned(manager);
    }

    private void CountHire()
    {
        if (role == ManagerRoles.GrowRoom)
            location.GrowRoom.ManagerPurchaseCount++;
        else
            BigRoom?.ManagerPurchaseCount += 1;
    }
}
