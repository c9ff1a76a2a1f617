namespace Greenstack.Game;

/// <summary>Keeps the camera's bounds as tall as the shop, with room for the bars at both ends.</summary>
public sealed class GameScrollingArea(DraggableCamera camera) : Singleton<GameScrollingArea>
{
    /// <summary>The space between the building site and the bars above it, for the town, its clouds and its weather.</summary>
    private const float SkyHeight = 210;

    /// <summary>The space below the dispensary, for the bar of buttons.</summary>
    private const float PaddingBelow = 100;

    /// <summary>While replanting only the tables count, with this much more at either end.</summary>
    private const float ReplantingPadding = 275;

    /// <summary>
    /// At this height the view shows the first table and both rooms' buttons, and ends above the heads at the counter.
    /// </summary>
    private const float FirstTableInSightY = 235;

    private readonly BoxCollider box = new();
    private bool isReplanting;

    private static float CoveredAbove => HUDController.Instance?.CoveredAbove ?? 0;

    public void RefreshSize()
    {
        float bottom = isReplanting ? ShopLayout.GrowRoomY - ReplantingPadding : ShopLayout.DispensaryY - PaddingBelow;
        float headroom = isReplanting ? ReplantingPadding : ShopLayout.ExpansionHeight + SkyHeight + CoveredAbove;
        float top = ShopLayout.RoofY(LocationState) + headroom;
        box.Offset = new Vector2(ShopLayout.CenterX, (bottom + top) / 2);
        box.Size = new Vector2(ShopLayout.Width, top - bottom);
        camera.rootBoundsCollider = box;
        camera.ConstrainToBounds(immediate: false);
    }

    /// <summary>A visit begins in the dispensary, or at the first table while there is nothing to sell.</summary>
    public void ShowEntrance()
    {
        camera.Press(true);
        camera.NormalizedPosition = Vector2.Zero;
        if (LocationState.AssignedPlotCount == 0)
            camera.Owner.Y = FirstTableInSightY;
    }

    public void ReplantingModeChanged(bool replanting)
    {
        isReplanting = replanting;
        RefreshSize();
    }

    protected override void OnAttach() => Owner.Add(box);

    protected override void OnStart()
    {
        Listen(GameEvents.OnGrowRoomExpanded, RefreshSize);
        Listen(GameEvents.OnLocationChanged, RefreshSize);
        Listen(GameEvents.OnReplantingModeChanged, ReplantingModeChanged);
        Listen(GameEvents.OnPrestige, location =>
        {
            if (location == LocationState)
                ShowEntrance();
        });
        RefreshSize();
        ShowEntrance();
    }
}
