namespace Greenstack.Game;

/// <summary>
/// Where the floors of a shop lie in the world. From the street upwards: the dispensary, the processing room,
/// then the grow rooms, each a stack of table rows under a header, and on the roof the site of the next one.
/// </summary>
public static class ShopLayout
{
    public const float Left = -50;
    public const float Width = Screen.Width;
    public const float CenterX = Left + (Width / 2);

    /// <summary>The middle of the column of buttons and banners; their glow ends at the edge of the view.</summary>
    public const float ControlsX = 440;

    public const float DispensaryHeight = 420;
    public const float ProcessingHeight = 300;
    public const float RowHeight = 150;
    public const float HeaderHeight = 60;
    public const float ExpansionHeight = 125;

    /// <summary>The lower edges of the rooms. A camera at height 0 has the dispensary right above the bar of buttons.</summary>
    public const float DispensaryY = -380;

    public const float ProcessingY = DispensaryY + DispensaryHeight;
    public const float GrowRoomY = ProcessingY + ProcessingHeight;

    /// <summary>The height of a grow room with that many tables, including its header.</summary>
    public static float GroupHeight(int plotCount) => (plotCount * RowHeight) + HeaderHeight;

    /// <summary>The upper edge of the highest grow room that has been built.</summary>
    public static float RoofY(GrowLocationState location)
    {
        float y = GrowRoomY;
        foreach (PlotGroupSetting group in location.BuiltPlotGroups)
            y += GroupHeight(group.PlotCount);
        return y;
    }
}
