namespace Greenstack.Game;

/// <summary>A picture window in which a manager's head and shoulders stand on the lower edge.</summary>
public sealed class ManagerBust : Widget
{
    public ManagerBust(float zoom)
    {
        Clips = true;
        Picture = AddChild(new CardFrame { Zoom = zoom }.Sized(0).Pin(Anchor.Bottom));
    }

    public Image Picture { get; }
}
