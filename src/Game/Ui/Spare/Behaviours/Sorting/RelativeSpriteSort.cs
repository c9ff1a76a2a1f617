/*
 * Copies another sprite's layer to the sprite on this object and sets its order Delta away.
 * Refresh does the work, called by OnStart or OnUpdate as the two flags allow, or from outside.
 */
namespace Greenstack.Game;

/// <summary>Keeps the sprite on its object a number of steps in front of another.</summary>
public sealed class RelativeSpriteSort(SpriteRenderer? spriteRelativeTo = null, int delta = 0) : Component
{
    private SpriteRenderer? mSprite;

    public SpriteRenderer? SpriteRelativeTo { get; set; } = spriteRelativeTo;

    public int Delta { get; set; } = delta;

    public bool SetOnStart { get; init; } = true;

    public bool SetPerFrame { get; init; }

    public void Refresh()
    {
        // Looked up again on each call until one is found, then kept.
        mSprite ??= Owner.Find<SpriteRenderer>();
        if (SpriteRelativeTo.OrNull() is { } other && mSprite is not null)
        {
            mSprite.Layer = other.Layer;
            // An order of 5 with a Delta of 2 gives 7; a negative Delta gives a lower order than
            // the other's.
            mSprite.Order = other.Order + Delta;
        }
    }

    protected override void OnStart()
    {
        if (SetOnStart)
            Refresh();
    }

    protected override void OnUpdate()
    {
        if (SetPerFrame)
            Refresh();
    }
}
