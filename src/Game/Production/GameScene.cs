namespace Greenstack.Game;

/// <summary>The root of the shop in the play scene. If it exists, the game is running.</summary>
public sealed class GameScene(DraggableCamera camera) : Singleton<GameScene>
{
    public Camera Camera => camera.Camera;

    public DraggableCamera DraggableCamera => camera;

    public OutdoorSceneController Outdoors { get; } = new();

    public GrowRoomController GrowRoom { get; } = new();

    public ProcessingRoomController ProcessingRoom { get; } = new();

    public DispensaryController Dispensary { get; } = new();

    /// <summary>The game time at which the play scene started.</summary>
    public long StartTimestamp { get; private set; }

    public float WorldUnitsPerPixel => Camera.View.Height / Screen.Height;

    /// <summary>The point of the world in the middle of the view.</summary>
    public Vector2 ScreenCenter => Camera.View.Center;

    public PlotComponent? FindPlot(int index) => GrowRoom.FindPlot(index);

    /// <summary>Only up and down, because the house is as wide as the view and there is nothing next to it.</summary>
    public void Shake() => Owner.ShakePosition(new Vector2(0, 20), seconds: 0.5f, vibrato: 100, randomness: 90);

    protected override void OnAttach()
    {
        Owner.AddChildWith(Outdoors);
        Owner.AddChildWith(GrowRoom);
        Owner.AddChildWith(Dispensary);
        Owner.AddChildWith(ProcessingRoom);
    }

    protected override void OnStart() => StartTimestamp = TimeManager.Time;
}
