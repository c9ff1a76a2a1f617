namespace Greenstack.Game;

/// <summary>Tells where its object is in the world, and undoes every move except its own.</summary>
public sealed class GlobalPositionInspector : Component
{
    public Vector2 GlobalPosition { get; private set; }

    public Vector2 GlobalPositionSet { get; set; }

    protected override void OnStart() => GlobalPositionSet = Owner.WorldPosition;

    protected override void OnUpdate()
    {
        GlobalPosition = Owner.WorldPosition;
        if (GlobalPosition != GlobalPositionSet)
            Owner.WorldPosition = GlobalPositionSet;
    }
}
