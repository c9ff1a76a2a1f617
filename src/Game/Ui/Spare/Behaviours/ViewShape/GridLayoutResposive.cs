namespace Greenstack.Game;

/// <summary>Sizes the cells of its grid by the view's proportions. The last entry within its tolerance applies.</summary>
public sealed class GridLayoutResposive : Component
{
    public (float Width, float Height, float Tolerance)[] aspectRatios = [];
    public Vector2[] sizes = [];

    public static bool GetIfIsInRange(float numer, float min, float max) => min <= numer && numer <= max;

    protected override void OnStart()
    {
        if (Owner is not Grid grid || sizes.Length != aspectRatios.Length)
            return;
        foreach (((float width, float height, float tolerance), Vector2 size) in aspectRatios.Zip(sizes))
        {
            if (height > 0 && GetIfIsInRange(DeviceStateManager.AspectRatio - (width / height), -tolerance, tolerance))
                grid.CellSize = size;
        }
    }
}
