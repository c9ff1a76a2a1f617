namespace Greenstack.Game;

/// <summary>
/// What the processing room and the dispensary share. A room's object stands on its lower edge at x = 0,
/// so places in it are the world's x and the height above the floor.
/// </summary>
public abstract class ShopRoom<T>(float floorY, float height) : Singleton<T>
    where T : ShopRoom<T>
{
    /// <summary>Behind the rail and the cart, which run through all rooms.</summary>
    private const int DrawingOrder = -100;

    private readonly List<(SpriteRenderer Picture, string Name)> skinned = [];

    /// <summary>
    /// Everything that is drawn of the room, except its buttons. A <see cref="SceneView"/> shows it on a screen.
    /// </summary>
    public SortingGroup Art { get; } =
        new() { Order = DrawingOrder, Bounds = new Rect(ShopLayout.Left, 0, ShopLayout.Width, height) };

    /// <summary>Where the manager's banner hangs; it is active once the room's tutorial is done.</summary>
    public SceneObject Manager { get; } = new("Manager") { Position = new Vector2(ShopLayout.ControlsX, height - 44) };

    public ManagerWalkArea ManagerWalkArea { get; } = new(personZoom: 1.15f);

    /// <summary>Where the icons of a manager's restock land.</summary>
    public SceneObject RestockDooberTarget { get; } = new("Restock target");

    protected SceneObject RoomArtContainer => Art.Owner;

    /// <summary>The part that answers to taps: right of the rail.</summary>
    protected Rect TouchArea => Rect.FromEdges(36, 0, ShopLayout.Left + ShopLayout.Width, height);

    /// <summary>Dresses the room for the current location.</summary>
    public virtual void RefreshSkin()
    {
        foreach ((SpriteRenderer picture, string name) in skinned)
            picture.Sprite = LocationSkinManager.CurrentLocationSkin.findSprite(name);
    }

    /// <summary>How many sales or loads a manager's ability brings into the room of his role; 0 for all others.</summary>
    protected static float RestockEffect(ManagerLocationState manager, ManagerRoles role) => manager.Role == role
        ? Array.FindLast(manager.AllBoosts, boost => boost.BoosterType == BoosterTypes.Restock)?.BoosterEffect ?? 0
        : 0;

    protected override void OnAttach()
    {
        Owner.Y = floorY;
        Owner.AddChildWith(Art);
        Owner.AddChild(Manager);
        Owner.AddChild(RestockDooberTarget);
        Owner.AddChildWith(ManagerWalkArea);
    }

    /// <summary>Hangs up the manager's banner, and the level button below it.</summary>
    protected void PlaceControls(RoomManagerController banner, RoomUpgradeButton upgradeButton)
    {
        Manager.Add(banner);
        Owner.Place(upgradeButton, Manager.X, Manager.Y - RoomUpgradeButton.BelowBanner);
    }

    /// <summary>Adds a picture of which each location has its own version.</summary>
    protected void PlaceSkinned(string sprite, float x, float y) =>
        skinned.Add((RoomArtContainer.Place(new SpriteRenderer(), x, y), sprite));
}
