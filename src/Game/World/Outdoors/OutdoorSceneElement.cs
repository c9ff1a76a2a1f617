namespace Greenstack.Game;

/// <summary>Something that an <see cref="OutdoorSceneEmitter"/> sends across the sky.</summary>
public class OutdoorSceneElement : Component
{
    public bool IsOutOfBounds => Owner.X < OutdoorSceneController.MinX || Owner.X > OutdoorSceneController.MaX;

    public virtual void OnEmitted()
    {
    }
}
