namespace Greenstack.Game;

/// <summary>Gives its widget other margins, or a plain object another place, on a wide view.</summary>
public sealed class TabletResolutionModifiers : TabletVariant
{
    public Edges TabletMargin { get; set; }

    public Edges DefaultMargin { get; set; }

    public Vector2 TabletPosition { get; set; }

    public Vector2 DefaultPosition { get; set; }

    /// <summary>Leaves the object inactive after waking.</summary>
    public bool ForceRefreshOnAwake { get; set; }

    public void Refresh()
    {
        if (Owner is Widget widget)
            widget.Margin = IsTablet ? TabletMargin : DefaultMargin;
        else
            Owner.Position = IsTablet ? TabletPosition : DefaultPosition;
    }

    protected override void OnWake()
    {
        Refresh();
        if (ForceRefreshOnAwake)
            Owner.Active = false;
    }
}
