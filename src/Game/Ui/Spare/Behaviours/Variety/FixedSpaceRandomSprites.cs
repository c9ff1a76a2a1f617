namespace Greenstack.Game;

/// <summary>Spaces its children evenly in a row and randomizes their sprites.</summary>
public sealed class FixedSpaceRandomSprites : Component
{
    public bool RefreshOnEnable { get; set; }

    /// <summary>Asks for a refresh in the next update.</summary>
    public bool RefreshNow { get; set; }

    public void Refresh()
    {
        Owner.Find<TransformFixedSpacing>()?.Refresh();
        foreach (RandomizeSprite sprite in Owner.FindAllBelow<RandomizeSprite>())
        {
            sprite.Owner.Y = 0;
            sprite.SetStartPosition();
            sprite.Randomize();
        }
    }

    protected override void OnEnable()
    {
        if (RefreshOnEnable)
            Refresh();
    }

    protected override void OnUpdate()
    {
        if (!RefreshNow)
            return;
        RefreshNow = false;
        Refresh();
    }
}
