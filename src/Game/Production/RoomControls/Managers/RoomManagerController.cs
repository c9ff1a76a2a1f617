namespace Greenstack.Game;

/// <summary>
/// A room's place for a manager. The banner leads to the hiring screen, and the button below it calls a manager who is ready.
/// </summary>
public abstract class RoomManagerController : RightHUDButtonToAmbient
{
    private readonly ManagerBanner banner;

    protected RoomManagerController(eLevelToManage kind, ManagerRoles room)
        : base(kind)
    {
        Room = room;
        banner = new ManagerBanner(GetShownManager) { Name = $"{room} manager", Components = [new ShowManagerPopupButton(room)] };
        BoostButton = new ManagerBoostButton(GetShownManager);
    }

    public ManagerRoles Room { get; }

    public override Button UIButton => banner;

    public ManagerBoostButton BoostButton { get; }

    /// <summary>Whether the empty banner asks for a manager. Not if all who could come have a room or rest.</summary>
    public virtual bool ShowHireManager =>
        GetShownManager() is null && CountryState.LifeTimeEarning > 0 && FindFree() is not null;

    /// <summary>A manager who could work here has never been tried, and nobody is at work.</summary>
    public bool ShowBadge
    {
        get
        {
            if (GetAssignedManager() is { IsBoostActive: true } || EventManager.IsCurrentLocationEvent)
                return false;

            foreach (ManagerSetting manager in GameSettingsManager.FindManagersForCountry())
            {
                if (manager.Role == Room && GameState.FindOrCreateManagerState(manager.Key).IsUntried)
                    return true;
            }

            return false;
        }
    }

    public abstract ManagerLocationState? GetAssignedManager();

    public ManagerSetting? GetAssignedManagerSetting() =>
        GetAssignedManager() is { } slot ? GameSettingsManager.FindManager(slot.ManagerKey) : null;

    public bool GetIsBottleneck() => LocationState.RoleCausingBottleneck == Room;

    /// <summary>The largest double at an event, and when everybody who could work here has been hired.</summary>
    public double FindCheapestManagerCostForLocation() => EventManager.IsCurrentLocationEvent
        ? double.MaxValue
        : new ManagerPost(LocationState, Room).Candidates()
            .Where(slot => !slot.HasPurchased)
            .Select(slot => slot.HiringCost)
            .Append(double.MaxValue)
            .Min();

    /// <summary>Unfurls the banner without its ring, because nobody is at work here.</summary>
    public void ShowBanner()
    {
        banner.IsFilled = false;
        banner.Unfurl();
    }

    /// <summary>Makes the banner swing and gives the portrait its ring, because the manager has been put to work.</summary>
    public void HideBanner()
    {
        banner.IsFilled = true;
        banner.Swing();
    }

    protected override void OnAttach()
    {
        base.OnAttach();
        banner.Clicked += () => ButtonShine.Bump(banner);
        Canvas.Holding(banner.Aura, banner.Pin(Anchor.Center), BoostButton);
    }

    protected override void ReadRecords()
    {
        banner.Show(GetAssignedManagerSetting());
        bool invites = ShowHireManager;
        banner.SummonRoot.Active = invites && FindFree() is { IsOnStaff: true };
        banner.HireManagerRoot.Active = invites && !banner.SummonRoot.Active;
        banner.CallsForAttention = (invites || GetShownManager() is not null) && GetIsBottleneck() && ShowBadge;

        bool isAtWork = GetShownManager() is { IsBoostActive: true };
        if (isAtWork && !banner.IsFilled)
            HideBanner();
        else if (!isAtWork && banner.IsFilled)
            ShowBanner();
    }

    /// <summary>
    /// Somebody who could take the room, preferably from the staff, otherwise someone who is still to be hired.
    /// </summary>
    private ManagerLocationState? FindFree()
    {
        ManagerLocationState? free = null;
        foreach (ManagerSetting setting in GameSettingsManager.FindManagersForCountry())
        {
            if (setting.Role == Room
                && LocationState.FindOrCreateManager(setting) is { } manager
                && (manager.NeedsPurchase || manager.IsUnlocked)
                && !manager.IsCooldownActive
                && ManagerBoostQuery.GetRoomNumberForGrowManager(LocationState, manager.ManagerId) == 0
                && free is not { IsOnStaff: true })
                free = manager;
        }

        return free;
    }

    /// <summary>A slot whose manager is no longer in the design data counts as empty.</summary>
    private ManagerLocationState? GetShownManager() => GetAssignedManagerSetting() is null ? null : GetAssignedManager();
}
