namespace Greenstack.Game;

/// <summary>
/// The room with the bottling machine. Everything in it is purely visual: the room's
/// level earns through the cart, and the bottles go nowhere.
/// </summary>
public sealed class ProcessingRoomController()
    : ShopRoom<ProcessingRoomController>(ShopLayout.ProcessingY, ShopLayout.ProcessingHeight)
{
    /// <summary>The most telling part of <see cref="ShopRoom{T}.Art"/> for a picture: from the hopper to the crate.</summary>
    public static readonly Rect Showpiece = Rect.FromEdges(36, 6, 490, 288);

    /// <summary>The path of a bud from the foot of the top conveyor through the chute, in the room's space.</summary>
    public static readonly IReadOnlyList<Vector2> TopConveyorBudTargets = [new(38, 279), new(61, 265), new(78, 264)];

    private const int FirstTutorialStepWithBottling = (int)BaseGameTutorialStepId.UpgradeMinecart;

    private readonly BottlingMachine Machine = new();
    private readonly BottleBelt belt = new();
    private double bottlerT;

    public ProcessingBinController BinController => Machine.Hopper;

    public ProcessingRoomWorker Worker { get; } = new();

    public ProcessingRoomUpgradeButton UpgradeButton { get; } = new();

    /// <summary>The size of the last bottle.</summary>
    public double AmountToBottle { get; private set; }

    public double TransportationPerLoad => Record.Production;

    public double TimeBetweenBottles => Record.Duration;

    private ProcessingRoomState Record => LocationState.ProcessingRoom;

    /// <summary>The number under the newest bottle; 0 once that no longer counts as new.</summary>
    private double FreshBottleValue => belt.NewestX is null ? 0 : belt.MostRecent?.BudValue ?? 0;

    /// <summary>Makes one bottle; false when there is nothing to fill it with.</summary>
    public bool StartBottler(bool isFromTap)
    {
        ProcessingRoomState room = Record;
        AmountToBottle = Math.Min(room.Balance, TransportationPerLoad);
        if (room.Balance < 1 || AmountToBottle <= 0)
            return false;

        if (isFromTap)
        {
            AmountToBottle *= Math.Max(1, ManagerBoostQuery.ActiveProcessingTapMultiplier(LocationState));
            if (LocationState.LocationSetting is { ProcessingTapMultiplier: > 0 and var multiplier })
                AmountToBottle = Math.Max(1, AmountToBottle * multiplier);
        }

        room.Balance = Math.Max(0, room.Balance - AmountToBottle);
        belt.Add(NextBottle(AmountToBottle));
        if (Art.WasSeen)
            Machine.Work();
        return true;
    }

    public void BounceBottler() => Machine.Bounce(strength: 2);

    protected override void OnAttach()
    {
        base.OnAttach();
        PlaceControls(new ProcessingRoomManagerController(), UpgradeButton);
        Owner.Add(new ProcessingRoomTouchController(this, TouchArea));
        ManagerWalkArea.Owner.Position = new Vector2(398, 6);
        RestockDooberTarget.Position = new Vector2(106, 250);

        SceneObject room = RoomArtContainer;
        PlaceSkinned("processing/room", ShopLayout.Left, 0);
        PlaceSkinned("processing/window", 316, 214);
        room.AddChildWith(Worker);
        SceneObject line = room.Place(belt, 242, 18).Owner;
        line.AddChildWith(new BottlingMachineController(belt));
        room.Place(Machine, 140, 18);
        line.Place(new AmountTag(() => FreshBottleValue) { Order = 1 }, BottleBelt.NozzleX + BottleBelt.PlaceWidth + 4, 5);
    }

    protected override void OnStart()
    {
        Listen(GameEvents.OnLocationChanged, OnLocationChanged);
        Listen(GameEvents.OnManagerActivated, GameEvents_OnManagerStateChanged);
        Listen(GameEvents.OnManagerDeactivated, GameEvents_OnManagerStateChanged);
        Listen(CartController.OnUnloaded, OnCartUnloaded);
        DooberController.Required.BudsTarget = RestockDooberTarget;
        Arrive();
    }

    protected override void OnUpdate()
    {
        Manager.Active = GameState.HasCompletedProcessingTutorial;
        if (!GameState.HasCompletedIntroTutorial && GameState.TutorialStepNumber < FirstTutorialStepWithBottling)
            return;

        bottlerT += FrameTime.Delta;
        if (Record.Balance < 1 || bottlerT < TimeBetweenBottles)
            return;
        bottlerT = 0;
        StartBottler(false);
    }

    /// <summary>The dispensary already has the load. The machine only gets the same amount to play with.</summary>
    private void OnCartUnloaded(double load, StrainSetting sample)
    {
        ProcessingRoomState room = Record;

        // An idle machine's timer has long run out. Without this, the load would be gone before it was seen in the hopper.
        if (room.Balance < 1)
            bottlerT = TimeBetweenBottles / 4;
        room.Balance += load;
        if (Art.WasSeen)
            BinController.Bounce();
    }

    private BottledBud NextBottle(double value)
    {
        FillBud bud = BinController.RandomBud();
        bool isSuper = ManagerBoostQuery.ActiveSuperBottlesMultiplier(LocationState) > 1;
        return new BottledBud(value, bud.Sprite, bud.rarity, isSuper);
    }

    private void Arrive()
    {
        RefreshSkin();
        RefreshMachine();
        BinController.RefreshStrainStatsFromRooms();

        // A shop with plants has been working while the player was away.
        belt.Reset(LocationState.AssignedPlotCount > 0 ? () => NextBottle(0) : null);
    }

    private void OnLocationChanged()
    {
        Arrive();
        AtEndOfFrame(AnnounceManagerOnDuty);
    }

    private void AnnounceManagerOnDuty()
    {
        if (Record.Manager is { IsBoostActive: true } manager)
            GameEvents.Trigger_ManagerActivated(manager);
    }

    private void GameEvents_OnManagerStateChanged(ManagerLocationState manager)
    {
        if (RestockEffect(manager, ManagerRoles.StockRoom) is > 0 and var effect)
        {
            Record.Balance += TransportationPerLoad * effect;
            DooberController.Instance?.DropBuds(
                effect, GameScene.Required.ScreenCenter, RestockDooberTarget, belt.MostRecent?.BudSprite);
        }

        RefreshMachine();
    }

    private void RefreshMachine() =>
        Machine.IsEnchanted = Record.Manager is { IsBoostActive: true, Setting.Rarity: RarityLevels.Legendary };
}
