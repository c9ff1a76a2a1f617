namespace Greenstack.Game;

/// <summary>A tap on the processing room makes a bottle at once.</summary>
public sealed class ProcessingRoomTouchController(ProcessingRoomController room, Rect area) : TouchableObject
{
    public override void TouchStarted(Touch touch)
    {
        room.StartBottler(isFromTap: true);
        if (LocationState.ProcessingRoom.Balance > 0)
        {
            SoundManager.Play("Tap-Bottle-Machine");
            room.BounceBottler();
        }

        room.Worker.Bounce();
    }

    protected override void OnAttach() => AddTouchArea(area);
}
