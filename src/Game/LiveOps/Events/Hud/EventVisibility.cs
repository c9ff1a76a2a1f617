namespace Greenstack.Game;

/// <summary>Shows its object's children only at events, or only elsewhere.</summary>
public sealed class EventVisibility : BaseComponent
{
    private bool isRefreshDue;

    public bool VisibleIfEvent { get; init; }

    /// <summary>As of the last refresh.</summary>
    public bool GetIsAtEvent { get; private set; }

    /// <summary>Repeats this in the next frame, in case something else switches the same children in this one.</summary>
    public void Refresh()
    {
        if (EventManager.InstanceOrNull is not { } events)
            return;
        GetIsAtEvent = events.IsCurrentLocationEvent;
        isRefreshDue = true;
        Owner.SetChildrenActive(VisibleIfEvent == GetIsAtEvent);
    }

    protected override void OnEnable() => Refresh();

    protected override void OnStart()
    {
        Listen(GameEvents.OnLocationChanged, Refresh);
        Refresh();
    }

    protected override void OnUpdate()
    {
        if (!isRefreshDue)
            return;
        Refresh();
        isRefreshDue = false;
    }
}
