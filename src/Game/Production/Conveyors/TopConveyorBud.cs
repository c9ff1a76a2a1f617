/*
 * Carries a bud's value from the conveyor to the processing room. Launch resets a pooled instance,
 * OnUpdate moves it at the belt's speed from target to target, and after the last waypoint a short
 * tumble ends in Remove, which credits the value. RemoveWithNoProcess hands the bud back to the
 * conveyor without credit, as happens before a location change.
 */
namespace Greenstack.Game;

/// <summary>A bud that rides the top conveyor and the processing room's chute, and tumbles into the hopper.</summary>
public sealed class TopConveyorBud(GrowRoomTopConveyor conveyor) : BaseComponent
{
    private const float TumbleSeconds = 0.35f;

    private readonly SpriteRenderer BudImage = new();
    private string LocationId = "";
    private RarityLevels BudRarity;
    private Vector2 targetPos;

    /// <summary>The waypoint of the processing room that it is heading for; -1 on the conveyor itself.</summary>
    private int destCount;

    private bool hasReachedEndOfConveyor;

    public double BudValue { get; private set; }

    public override GrowLocationState LocationState => GameState.FindOrCreateLocationState(LocationId);

    private static ProcessingRoomController Stockroom => GameScene.Required.ProcessingRoom;

    /// <summary>Credits the processing room, however far the bud has come.</summary>
    public void Remove()
    {
        // Uses the location noted at launch, not whichever is current now.
        LocationState.ProcessingRoom.Balance += BudValue;
        Stockroom.BinController.AddBud(BudImage.Sprite, BudValue, BudRarity);
        RemoveWithNoProcess();
    }

    public void RemoveWithNoProcess()
    {
        // A tumble still running would otherwise end in Remove and credit a bud already given
        // back.
        Owner.KillTweens();
        Owner.Active = false;
        conveyor.Restore(this);
    }

    internal void Launch(StrainSetting strain, double value, Vector2 from, Vector2 to)
    {
        LocationId = GameState.CurrentLocationId;
        BudValue = value;
        BudRarity = strain.Rarity;
        BudImage.Sprite = strain.BudSprite;
        targetPos = to;
        destCount = -1;
        hasReachedEndOfConveyor = false;
        Owner.WorldPosition = from;
        // The tumble leaves a reused bud at zoom 0.
        Owner.Zoom = 1;
        Owner.Active = true;
    }

    protected override void OnAttach()
    {
        Owner.AddChildWith(BudImage);
        Owner.Place(new AmountTag(() => BudValue), 0, 20);
    }

    protected override void OnStart() => Listen(GameEvents.OnBeforeLocationChange, RemoveWithNoProcess);

    protected override void OnUpdate()
    {
        // From here on the tweens move the bud; going on would start the tumble anew each frame.
        if (hasReachedEndOfConveyor)
            return;

        float step = conveyor.ConveyorAnimator.Speed * FrameTime.SmoothDelta;
        Owner.WorldPosition = Owner.WorldPosition.MovedTowards(targetPos, step);
        if (Vector2.Distance(Owner.WorldPosition, targetPos) > 1)
            return;

        // Starting from -1, the first arrival picks waypoint 0; with three waypoints, the fourth
        // arrival makes destCount 3 and starts the tumble.
        if (++destCount < ProcessingRoomController.TopConveyorBudTargets.Count)
            targetPos = Stockroom.Owner.ToWorld(ProcessingRoomController.TopConveyorBudTargets[destCount]);
        else
            TumbleIntoBin();
    }

    private void TumbleIntoBin()
    {
        hasReachedEndOfConveyor = true;
        Owner.TweenY(Owner.Y - 16, TumbleSeconds).Eased(Ease.InQuad);
        Owner.TweenZoom(0, TumbleSeconds).Eased(Ease.InBack).OnComplete(Remove);
    }
}
