namespace Greenstack.Engine;

/// <summary>Draws everything on and below its object as one piece, at the group's own layer and order.</summary>
public class SortingGroup : Renderer, IFadeable
{
    /// <summary>A local rectangle that holds all members. It lets a group that is out of sight be skipped at once.</summary>
    public Rect? Bounds { get; set; }

    /// <summary>Fades all members.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Whether it was in sight when the scene was last drawn; looks that nobody sees needn't be kept up.</summary>
    public bool WasSeen => FrameTime.Frame - LastFrameSeen <= 1;

    internal RenderQueue Members { get; } = new();

    private long LastFrameSeen { get; set; } = -2;

    public override void Draw(DrawList list)
    {
        if (Alpha <= 0 || (Bounds is { } bounds && !list.IsVisible(Owner.LocalToWorld, bounds)))
            return;
        LastFrameSeen = FrameTime.Frame;
        float outerAlpha = list.Alpha;
        list.Alpha *= Alpha;
        Members.Draw(list);
        list.Alpha = outerAlpha;
    }
}
