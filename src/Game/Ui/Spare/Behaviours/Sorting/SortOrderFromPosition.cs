/*
 * Recomputes a draw order from the world height in each update and writes it to whichever of the
 * two targets is set.
 */
namespace Greenstack.Game;

/// <summary>Draws what stands lower in front of what stands higher.</summary>
public sealed class SortOrderFromPosition : Component
{
    public SortingGroup? SortingGroup { get; init; }

    public SpriteRenderer? Sprite { get; init; }

    public int BaseSortOrder { get; set; }

    public float YMultiplier { get; init; } = -0.1f;

    protected override void OnUpdate()
    {
        // With base 100 and the default multiplier, y = 25 gives 98 and y = -25 gives 103.
        int order = BaseSortOrder + (int)MathF.Ceiling(Owner.WorldPosition.Y * YMultiplier);
        SortingGroup?.Order = order;
        Sprite?.Order = order;
    }
}
