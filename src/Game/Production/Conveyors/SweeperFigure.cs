namespace Greenstack.Game;

/// <summary>The sweeper as seen: a person dressed from the wardrobe, and the buds on the tray.</summary>
internal sealed class SweeperFigure : Component
{
    private const float Size = 0.92f;

    /// <summary>Leaves the room's group, since the sweeper passes through all rooms.</summary>
    private readonly SortingGroup group = new() { Order = CartRail.RailOrder + 2, LeavesGroup = true };

    public Puppet Puppet { get; } = new("worker") { Holds = "prop-bud-tray" };

    /// <summary>Null for an empty tray.</summary>
    public Sprite? Bud { get; set; }

    public void Leave()
    {
        Bud = null;
        Puppet.Holds = null;
        Puppet.Play("wave");
        group.TweenFade(0, 0.4f).Delayed(1);
    }

    protected override void OnAttach()
    {
        Owner.Add(group);
        Owner.Place(new TrayFill(this), zoom: Size);
        Owner.Place(Puppet, zoom: Size).Owner.Add(new Outfit(Puppet)).Randomize();
    }

    private sealed class TrayFill(SweeperFigure carrier) : Renderer
    {
        private static readonly Vector2[] Places = [new(11, 8), new(30, 8), new(20, 10)];

        public override void Draw(DrawList list)
        {
            if (carrier.Bud is not { } bud)
                return;

            Affine hand = Owner.LocalToWorld with { Origin = carrier.Puppet.HandPosition };
            foreach (Vector2 place in Places)
                list.Add(bud, hand.Apply(Affine.At(place, zoom: 0.7f)), Color.White);
        }
    }
}
