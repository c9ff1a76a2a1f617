/*
 * Runs one person in the shop as a state machine, on a scene object that the controller creates
 * inactive. DelayShow activates the object, OnStart puts the puppet into the room's walk area, and
 * after the arrival Idle watches the ability and calls Leave once it has run out. DoWalkToWorldPos
 * goes through Walking into a state that the caller picks. Until OnStart has succeeded puppet is
 * null, and Leave then destroys the object at once instead of saying goodbye through Finished.
 */
namespace Greenstack.Game;

/// <summary>A manager in person, who arrives with a wave, cheers the staff on while the ability lasts, and leaves.</summary>
public sealed class ManagerCharacter(ManagerLocationState manager) : StateBehaviour<ManagerCharacter.ManagerCharacterState>
{
    private const float WalkSpeed = 200;
    private const float ShowDelay = 0.55f;
    private const float ArrivalSeconds = 0.7f;
    private const float GoodbyeSeconds = 0.6f;
    private const float FadeSeconds = 0.25f;
    private const float GestureSeconds = 2.4f;

    private static readonly string[] Gestures = ["talk", "idle", "talk", "idle", "wave", "idle"];

    /// <summary>Large enough for the person and the sparks.</summary>
    private static readonly Rect Reach = Rect.FromEdges(-110, -30, 110, 210);

    private static readonly ParticleStyle Entrance = new()
    {
        Sprites = ["ui/spark", "ui/spark-small"],
        Colors = [Palette.Gold, Palette.Paper],
        Burst = 14,
        Area = new Vector2(40, 90),
        Lifetime = (0.4f, 0.8f),
        Speed = (40, 110),
        Zoom = (0.4f, 0.9f),
        Drag = 2,
    };

    private readonly SortingGroup group = new() { Order = ManagerWalkArea.Order, Bounds = Reach };
    private readonly SceneObject CharacterRoot = new("Character");
    private Puppet? puppet;
    /// <summary>
    /// In the space of the owner's parent, like Owner.Position, so that the two can be compared.
    /// </summary>
    private Vector2 targetWalkPos;
    private ManagerCharacterState targetStateAfterWalk;

    public enum ManagerCharacterState
    {
        None = 0,
        Idle = 1,
        Walking = 2,
        Finished = 3,
    }

    public ManagerLocationState Manager => manager;

    /// <summary>
    /// Leave sets this at once, so the controller stops counting this person and can spawn the same
    /// manager again while the old figure still fades.
    /// </summary>
    public bool IsLeaving { get; private set; }

    /// <summary>Null for a manager who has no room.</summary>
    public ManagerWalkArea? WalkArea => manager.Role switch
    {
        ManagerRoles.GrowRoom when ManagerBoostQuery.GetPlotGroupForGrowManager(LocationState, manager.ManagerId) is { } room =>
            GameScene?.GrowRoom.FindPlotGroup(room.PlotGroupId)?.ManagerWalkArea,
        ManagerRoles.StockRoom => GameScene?.ProcessingRoom.ManagerWalkArea,
        ManagerRoles.Dispensary => GameScene?.Dispensary.ManagerWalkArea,
        _ => null,
    };

    public Vector2 RandomWalkPosition => WalkArea?.RandomPointInside() ?? Owner.WorldPosition;

    /// <summary>Waits for the hiring screen to close and, after a journey, for the upper rooms to be built.</summary>
    public void DelayShow() => CallLater(ShowDelay, () =>
    {
        // Waits in whole rounds: if building ends 0.6 seconds after the first call, the person
        // appears at about 1.1.
        if (GameScene is { GrowRoom.IsBuilding: true })
            DelayShow();
        else
            Owner.Active = true;
    });

    public void DoWalkToWorldPos(Vector2 worldPos, ManagerCharacterState exitState)
    {
        targetWalkPos = Owner.Parent?.ToLocal(worldPos) ?? worldPos;
        targetStateAfterWalk = exitState;
        ChangeState(ManagerCharacterState.Walking);
    }

    public void Bounce()
    {
        // Completing matters: a punch cut short would leave the root displaced, and the entrance
        // zoom from OnStart runs on the same object and would stop part way.
        CharacterRoot.KillTweens(complete: true);
        CharacterRoot.PunchPosition(new Vector2(Jitter.Range(-5, 5), 15), 0.15f);
    }

    public void Leave()
    {
        IsLeaving = true;
        if (puppet is null)
            Owner.Destroy();
        else
            ChangeState(ManagerCharacterState.Finished);
    }

    protected override void OnAttach()
    {
        Owner.Add(group);
        Owner.AddChild(CharacterRoot);
        Initialize();
    }

    protected override void OnStart()
    {
        if (WalkArea is not { } area || manager.Setting is not { } setting || ManagerHeadHolder.Create(setting) is not { } art)
        {
            Leave();
            return;
        }

        Owner.WorldPosition = area.Owner.WorldPosition;
        puppet = CharacterRoot.AddChildWith(art).Puppet;
        puppet.Play("wave");
        FaceTheRoom();
        CharacterRoot.TweenZoom(area.PersonZoom, 0.35f).From(0).Eased(Ease.OutBack);
        Owner.Place(new ParticleEmitter(Entrance), 0, 60).Play();
        After(ArrivalSeconds, () => ChangeState(ManagerCharacterState.Idle));
    }

    /// <summary>Managers stand at the right end of their rooms.</summary>
    private void FaceTheRoom() => puppet?.FacesLeft = true;

    private void Idle_Enter() => FaceTheRoom();

    private void Idle_Update()
    {
        // The end of the ability is noticed here and not in Walking, so a walk is finished first.
        // Gestures change every 2.4 seconds and repeat after 14.4: at 10 seconds the index is 4, a
        // wave.
        if (!manager.IsBoostActive)
            Leave();
        else if (group.WasSeen)
            puppet?.Play(Gestures[(int)(timeInCurrentState / GestureSeconds) % Gestures.Length]);
    }

    private void Walking_Enter() => puppet?.Play("walk");

    private void Walking_Update()
    {
        puppet?.Face(targetWalkPos.X - Owner.X);
        Owner.Position = Owner.Position.MovedTowards(targetWalkPos, WalkSpeed * FrameTime.SmoothDelta);
        // Relies on MovedTowards landing exactly on the target in its last step.
        if (Owner.Position == targetWalkPos)
            ChangeState(targetStateAfterWalk);
    }

    private void Finished_Enter()
    {
        // Set here too, because a walk can end in Finished without a call of Leave.
        IsLeaving = true;
        StopAllRoutines();
        puppet?.Play("wave");
        // The object goes after about 0.85 seconds: 0.6 of waving, then 0.25 of fading.
        group.TweenFade(0, FadeSeconds).Delayed(GoodbyeSeconds).OnComplete(Owner.Destroy);
    }
}
