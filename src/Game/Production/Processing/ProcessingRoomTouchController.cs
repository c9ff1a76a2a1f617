namespace Greenstack.Game;

/// <summary>A tap on the processing room makes a bottle at once.</summary>
public sealed class ProcessingRoomTouchController(ProcessingRoomController room, Rect area) : TouchableObject
{
    public override void TouchStarted(Touch touch)
    {
        // An empty machine only rattles its glass.
        SoundManager.Play(room.StartBottler(isFromTap: true) ? "Tap-Bottle-Machine" : "Glass-Ping");
        room.BounceBottler();
        room.Worker.Bounce();
    }

    protected override void OnAttach() => AddTouchArea(area);
}
